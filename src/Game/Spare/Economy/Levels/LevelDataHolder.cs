namespace Ferrowind;

public sealed partial class LevelDataHolder
{
    public LevelRewardData GetLevelRewards(int level) => Find(level).levelReward;
}
