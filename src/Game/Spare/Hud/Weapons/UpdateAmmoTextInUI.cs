namespace Ferrowind;

/// Writes the rounds of whatever is in hand, blades included.
public sealed class UpdateAmmoTextInUI : ICommand
{
    public void Execute()
    {
        if (GameManager.Instance?.LocalPlayer?.weaponManager.currentWeapon.Live() is { } weapon)
            InGamePlayUi.Instance.gunStatus.SetPrimaryGunAmmoText($"{weapon.CurrentAmmo}/{weapon.TotalAmmo}");
    }
}
