namespace Ferrowind;

/// A crate in the menu that was opened is full again after a while, by the clock. Whatever shows the time left asks here.
public abstract class CrateCooldown : Component
{
    TimeSpan length;

    public TimeSpan Left => End - InternetTime.CurrentUtcTime is { Ticks: > 0 } left ? left : TimeSpan.Zero;
    public bool IsReady => Left == TimeSpan.Zero;

    /// From 0 to 1.
    public float Waited => 1 - (float)Math.Min(1, Left / length);

    protected abstract DateTime End { get; set; }

    /// Its place among the crates.
    protected abstract int Number { get; }

    protected override void OnCreate() => length = TimeSpan.FromMinutes(ContentPrices.Crates[Number].cooldownMinutes);

    /// Belongs to what was taken out of the crate, and is saved with it.
    public virtual void ClaimCreate() => End = InternetTime.CurrentUtcTime + length;
}
