namespace Ferrowind;

public sealed class MenuCrate
{
    public int rentCratePrice;
    public float rentCrateTimeInMinute, cooldownMinutes;

    /// Of which one is lent.
    public List<int> guns = [];
}
