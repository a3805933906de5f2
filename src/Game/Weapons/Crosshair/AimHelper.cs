namespace Ferrowind;

/// Hides the buttons that the weapon in hand has no use for. Their keys are dead with them.
public sealed class AimHelper : Component
{
    public PlayerManager player = null!;

    protected override void OnStart()
    {
        if (!player.playerId.IsLocalPlayer()) return;
        player.weaponManager.weaponChanged += OnWeaponChanged;
        player.prePlayerDiedEvent += OnPlayerDead;
    }

    /// Both are there for whoever comes next.
    public void OnPlayerDead() => MaroVaroAvyo(aim: true, reload: true);

    void OnWeaponChanged() => MaroVaroAvyo(player.weaponManager.currentWeapon!.UsesAim, player.weaponManager.currentWeapon.UsesReload);

    static void MaroVaroAvyo(bool aim, bool reload)
    {
        if (MainMenuManager.Instance.Live()?.inGamePlayui.Live() is { } hud) (hud.aimButton.Active, hud.reloadButton.Active) = (aim, reload);
    }
}
