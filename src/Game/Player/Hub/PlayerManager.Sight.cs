namespace Ferrowind;

/// Whom the player sees, and what he shoots at without a touch.
public sealed partial class PlayerManager
{
    /// Others on his screen that no wall hides.
    [field: NotCopied] public List<PlayerManager> playersInMyView { get; } = [];

    /// Whom a bot fights.
    [NotCopied] public PlayerManager? targetPlayerScript;

    public bool autoFireRequired => playersInMyView.Count > 0;

    public void PlayerVisible(PlayerManager player, bool visible)
    {
        if (!visible) playersInMyView.Remove(player);
        else if (!playersInMyView.Contains(player)) playersInMyView.Add(player);
    }

    public void SetTargetPlayerScript(string playerUniqueId) => targetPlayerScript = playerObjectProvider.GetPlayer(playerUniqueId);

    /// Never his own body.
    public bool HasLaserHitTarget(SceneObject other, bool allowSelfFire) => _layerOfTarget.Contains(other.Layer) && (allowSelfFire || other.Root != Object);

    /// Fires when the rules of the mode allow it.
    public void OnLaserHitSomething(Collider other, bool checkedBefore)
    {
        if (!checkedBefore && !HasLaserHitTarget(other.Object, allowSelfFire: false) || !IsLocalPlayer() && !IsAI) return;
        bool isAllowed = checkedBefore ? playerAbilityParameters.CanFire(this, targetPlayerScript) : playerAbilityParameters.CanFire(this, other.Object.Root);
        if (isAllowed) weaponManager.TriggerWeaponFire();
    }

    public void SwitchOnLaser(bool on) => weaponManager.EnableLaserBeamRaycast(on);

    /// Death and the end of a round have closed his eyes.
    void WatchForEnemies()
    {
        if (!IsLocalPlayer()) return;
        SwitchOnAutoShoot(true);
        SwitchOnLaser(true);
    }

    public void SwitchOnAutoShoot(bool on)
    {
        if (IsLocalPlayer() && weaponManager.laserBeam is { } sight) sight.SwitchAutoFireOn(on);
    }
}
