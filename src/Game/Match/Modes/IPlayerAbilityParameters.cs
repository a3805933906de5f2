namespace Ferrowind;

/// The rules of the mode as one player sees them.
public interface IPlayerAbilityParameters
{
    float GetApplicableDamage(float damage);
    bool CanPlayerOpenGate();
    bool IsRespawnable();
    bool CanFire(SceneObject? myPlayer, SceneObject? otherPlayer);
    bool CanFire(PlayerManager myPlayer, SceneObject? otherPlayer);
    bool CanFire(PlayerManager myPlayer, PlayerManager? otherPlayer);
}
