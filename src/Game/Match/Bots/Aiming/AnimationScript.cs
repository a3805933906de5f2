namespace Ferrowind;

/// What a bot's body is busy with. Its figure moves as any player's does.
public sealed class AnimationScript : Component
{
    /// Runs too fast to aim.
    public bool sprinting;

    /// The gun follows the enemy, as a shot demands.
    public bool currentlyRotating = true;
}
