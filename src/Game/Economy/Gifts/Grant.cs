namespace Ferrowind;

/// What a gift holds.
public sealed class Grant
{
    public int cash, gold, diamonds, medkits, grenades, smokeBombs, flashBombs, soundWaves, freeUpgrades;

    /// One for good, and one on loan.
    public int? gun, rentGun;

    /// One of the guns that are never sold, on loan.
    public bool rentsSpecial;

    /// Stronger by so many percent.
    public int booster;

    /// Of the loan, or of the booster.
    public float minutes;
    public float proPackMinutes;

    public Money Money => new(cash, gold, diamonds);
}
