namespace Ferrowind;

/// Shows how the round went, and leads to the next one.
public sealed partial class ScoreboardPanel : Component
{
    public bool IsGameVictory { get; set; }
}
