namespace Ferrowind;

/// Without a mode everything is allowed.
public sealed class SimplePlayerAbilityParameters : IPlayerAbilityParameters
{
    public float GetApplicableDamage(float damage) => damage;
    public bool CanPlayerOpenGate() => true;
    public bool IsRespawnable() => true;
    public bool CanFire(SceneObject? myPlayer, SceneObject? otherPlayer) => true;
    public bool CanFire(PlayerManager myPlayer, SceneObject? otherPlayer) => true;
    public bool CanFire(PlayerManager myPlayer, PlayerManager? otherPlayer) => true;
}
