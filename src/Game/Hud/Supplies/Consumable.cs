namespace Ferrowind;

/// One kind of grenade, or the med-kits: how many may still be used before the player's next life or round.
public sealed class Consumable(int id, Func<int> owned)
{
    public int Id { get; } = id;

    /// In one life or round, however many are owned.
    public int UsageLimits { get; set; }

    /// Of these since the limits were last worked out, and all of them.
    public int UsageCount { get; set; }
    public int TotalUsageCount { get; set; }
    public int ApplicableUsageLimits { get; private set; }

    /// Takes back what a gift has raised the limit by, when the next life or round begins.
    public Action? DecreaseExtra { get; set; }

    public int Owned => owned();
    public int Left => ApplicableUsageLimits - UsageCount;
    public bool IsUsable => Owned > 0 && Left > 0;

    public void ResetApplicableUsageLimit()
    {
        ApplicableUsageLimits = Math.Min(UsageLimits - TotalUsageCount, Owned);
        UsageCount = 0;
    }

    public void ForgetUses() => UsageCount = TotalUsageCount = 0;

    public void CountUse()
    {
        UsageCount++;
        TotalUsageCount++;
    }
}
