namespace Ferrowind;

/// One kind of grenade, or the med-kits: how it shows, and how many may still be used before the player's next life or round.
public sealed class Consumable(int id, int limit, Func<int, int> owned)
{
    public int Id { get; } = id;

    /// The white sign on the display of a match, and the picture in the menus.
    public required string Sign { get; init; }
    public required string Picture { get; init; }

    /// Of those that are thrown: what the selector calls it, and the input that throws it at once.
    public string Name { get; init; } = "";
    public string Key { get; init; } = "";

    /// In one life or round, however many are owned. Gifts and talents raise it above the usual.
    public int UsageLimits { get; set; } = limit;
    public int UsualLimit { get; } = limit;

    /// Of these since the limits were last worked out, and all of them.
    public int UsageCount { get; set; }
    public int TotalUsageCount { get; set; }
    public int ApplicableUsageLimits { get; private set; }

    /// Takes back what a gift has raised the limit by, when the next life or round begins.
    public Action? DecreaseExtra { get; set; }

    public int Owned => owned(Id);
    public int Left => ApplicableUsageLimits - UsageCount;
    public bool IsUsable => Owned > 0 && Left > 0;

    public void ResetUsageLimit() => (UsageLimits, DecreaseExtra) = (UsualLimit, null);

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
