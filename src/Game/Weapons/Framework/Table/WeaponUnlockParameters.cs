namespace Ferrowind;

public struct WeaponUnlockParameters
{
    public int price, rentPrice;

    /// The player's level from which on one can have it.
    public int fixedLevel;
}
