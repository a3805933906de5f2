namespace Ferrowind;

/// Writes the rounds of both guns of the loadout.
public sealed class UpdateCurrentGunAmmoTextInUI : ICommand
{
    const int ReserveLetters = 18;

    public void Execute()
    {
        if (GameManager.Instance?.LocalPlayer is not { } player) return;
        var (guns, panel) = (WeaponSetManager.Instance, InGamePlayUi.Instance.gunStatus);
        if (player.weaponManager.weapons.TryGetValue(guns.PrimaryGun, out var primary)) panel.SetPrimaryGunAmmoText(Rounds(primary));
        if (player.weaponManager.weapons.TryGetValue(guns.SecondaryGun, out var secondary)) panel.SetSecondaryGunAmmoText(Rounds(secondary));
    }

    /// Loaded ones large, the others small; blades have none.
    public static string Rounds(WeaponCommonProperties weapon) =>
        weapon.weaponType == WeaponType.Melee ? "" : $"{weapon.CurrentAmmo}<size={ReserveLetters}>/{weapon.TotalAmmo}</size>";
}
