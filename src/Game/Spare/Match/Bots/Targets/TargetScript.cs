namespace Ferrowind;

public sealed partial class TargetScript
{
    /// Bots come running to where it is high.
    public float targetPriority = 1;
}
