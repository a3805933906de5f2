namespace Ferrowind;

/// Whoever falls out of the arena is dead, and comes back like all the dead.
public sealed class FallGuard : Component
{
    const float Lowest = -25;

    public PlayerManager player = null!;

    protected override void OnPhysicsStep()
    {
        if (Transform.Position.Y <= Lowest && player.IsAlive()) player.playerHealth.TakeAccident();
    }
}
