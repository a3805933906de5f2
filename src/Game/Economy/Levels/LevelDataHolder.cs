namespace Ferrowind;

/// The levels of players. An unknown one needs nothing and gives nothing.
public sealed class LevelDataHolder
{
    static readonly WorldValue<LevelDataHolder> instance = new(() => DataTable.Read<LevelDataHolder>("levels", table => table.levelDataList));

    public List<LevelData> levelDataList = [];

    public static LevelDataHolder Instance => instance.Value;

    public int GetRequiredXP(int level) => Find(level).requiredXp;
    public Sprite? GetLevelSprite(int level) => Find(level).levelSprite;
    public LevelRewardData GetLevelRewards(int level) => Find(level).levelReward;

    LevelData Find(int level) => levelDataList.Find(row => row.levelNo == level);
}
