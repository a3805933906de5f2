namespace Ferrowind;

/// What the hands have begun with a weapon. Both of its models go by it: who changes the view holds the other one.
public sealed class Handling
{
    public double LastUse { get; set; } = double.NegativeInfinity;

    /// Lies ahead while they load.
    public double LoadedAt { get; set; } = double.NegativeInfinity;

    /// Asked for while they were still at the bolt or the pump.
    public bool WantsRounds { get; set; }
}
