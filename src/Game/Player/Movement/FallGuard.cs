namespace Ferrowind;

/// Whoever falls out of the arena is dead, and comes back like all the dead.
public sealed class FallGuard : Component
{
    const float Lowest = -25;

    public PlayerManager player = null!;

    protected override void OnPhysicsStep()
    {
        if (Transform.Position.Y > Lowest || !player.IsAlive()) return;
        player.playerHealth.SetDamageParams(new() { damageType = DamageParameters.DamageType.khudkushi });
        player.playerHealth.TakeFullDamage();
    }
}
