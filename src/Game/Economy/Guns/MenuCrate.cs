namespace Ferrowind;

public struct MenuCrate
{
    public int rentCratePrice;
    public float rentCrateTimeInMinute;
}
