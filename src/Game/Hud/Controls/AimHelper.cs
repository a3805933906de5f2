namespace Ferrowind;

/// Hides the buttons that the weapon in hand has no use for. Their keys are dead with them.
public sealed class AimHelper : Component
{
    public PlayerManager player = null!;

    protected override void OnStart()
    {
        Enabled = player.playerId.IsLocalPlayer();
        if (Enabled) player.prePlayerDiedEvent += OnPlayerDead;
    }

    protected override void OnDestroy()
    {
        if (Enabled) OnPlayerDead();
    }

    /// Who comes back with the same gun has changed nothing, so that nobody would tell.
    protected override void OnFrame()
    {
        if (player.IsAlive() && player.weaponManager.currentWeapon is { } weapon) MaroVaroAvyo(weapon.UsesAim, weapon.UsesReload);
    }

    /// Both are there for whoever comes next.
    public void OnPlayerDead() => MaroVaroAvyo(aim: true, reload: true);

    /// A weapon's turn has come.
    static void MaroVaroAvyo(bool aim, bool reload)
    {
        if (InGamePlayUi.Instance.Live() is { } hud) (hud.aimButton.Active, hud.reloadButton.Active) = (aim, reload);
    }
}
