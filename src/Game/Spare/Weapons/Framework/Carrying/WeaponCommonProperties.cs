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

    public void UnregisterWeaponFunctions(IWeaponFunctions weaponFunctions)
    {
        if (weapon == weaponFunctions) weapon = null;
    }

    // Until a level is applied again; the rounds stay.
    public void UpdateDamage(float damage) => Parameters = Parameters with { damage = damage };
    public void UpdateClipSize(int clipSizeReceived) => Parameters = Parameters with { clipsize = clipSizeReceived };

    public void OnWeaponTriggeredIntoWall(bool triggered) => player.weaponManager.CurrentWeaponTriggeredInWall(triggered);
}
