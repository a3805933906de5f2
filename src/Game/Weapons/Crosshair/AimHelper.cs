namespace Ferrowind;

/// Hides the buttons that the weapon in hand has no use for. Their keys are dead with them.
public sealed class AimHelper : Component
{
    public PlayerManager player = null!;

    protected override void OnStart()
    {
        if (!player.playerId.IsLocalPlayer()) return;
        player.weaponManager.weaponChanged += OnWeaponChanged;
        player.prePlayerDiedEvent += HaveBijanoVaro;
    }

    void OnWeaponChanged() => Show(player.weaponManager.currentWeapon!.UsesAim, player.weaponManager.currentWeapon.UsesReload);

    /// Both are there for whoever comes next.
    void HaveBijanoVaro() => Show(true, true);

    static void Show(bool aim, bool reload)
    {
        if (MainMenuManager.Instance.Live()?.inGamePlayui.Live() is { } hud) (hud.aimButton.Active, hud.reloadButton.Active) = (aim, reload);
    }
}
