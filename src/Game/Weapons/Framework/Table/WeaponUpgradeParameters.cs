namespace Ferrowind;

/// What a weapon can do at one level of upgrade.
public struct WeaponUpgradeParameters
{
    /// Of the way to this level, and how long it takes.
    public int price, minutes;

    public float damage, range, reloadSpeed, fireAnimSpeed;
    public int clipsize;
    public float spreadNormal, spreadAim;
    public AmmoParameters ammoParameters;

    /// Only shown in the shop.
    public float fireRate, killTime;
}
