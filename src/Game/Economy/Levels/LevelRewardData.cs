namespace Ferrowind;

public struct LevelRewardData
{
    public float cash, gold, diamond;
}
