namespace Ferrowind;

/// One weapon of the table.
public struct WeaponUpgradeData
{
    public string? name;
    public int weaponId;
    public WeaponCategory weaponCategory;

    /// The term of its class: rifle, shotgun ...
    public string? gunClass;

    public WeaponUnlockParameters weaponUnlockParameters;

    /// Never upgraded, then level after level.
    public WeaponUpgradeParameters defaultParameters;
    public List<WeaponUpgradeParameters>? weaponUpgradeParameters;

    /// Where the first-person model is held, in metres: at rest, before the eye, and out of the way.
    public Vector3 normalPosition, aimPosition, retractPos = new(0.05f, -0.4f, -0.05f);

    /// With which it throws whom it kills.
    public short deathImpactForce;

    public string? fireSound;

    public WeaponUpgradeData() { }
}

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

public struct WeaponUnlockParameters
{
    public int price, rentPrice;

    /// The player's level from which on one can have it.
    public int fixedLevel;
}

public struct AmmoParameters
{
    /// In reserve at first.
    public int defaultAmmo;

    public int ammoToPurchase, ammoPrice;
}
