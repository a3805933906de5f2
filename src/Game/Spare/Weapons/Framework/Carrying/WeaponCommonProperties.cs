namespace Ferrowind;

public sealed partial class WeaponCommonProperties
{
    public WeaponCategory GetWeaponCategory() => Record.weaponCategory;

    /// Found on the ground: with its rounds, or as new when nothing is known of them.
    public void YouPickedUpThisWeapon(int currentAmmo, int totalAmmo)
    {
        if (currentAmmo == 0 && totalAmmo == 0) LoadWeaponData();
        else UpdateAmmoCountFromRemote(currentAmmo, totalAmmo);
    }
}
