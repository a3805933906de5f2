namespace Ferrowind;

/// One gun in the shop: what it can do at its level of upgrade, and what the next level brings.
public sealed partial class GunWeaponUpgrader(int gunId) : IEquatable<GunWeaponUpgrader>
{
    const int NeverUpgraded = -1;

    public int gunId { get; } = gunId;
    public int upgradeLevel { get; private set; } = NeverUpgraded;
    public WeaponUpgradeData weaponUpgradeData { get; private set; }

    /// Owned rounds, or pieces of an explosive.
    public int ammo { get; private set; }

    public List<WeaponUpgradeParameters> weaponUpgardes => weaponUpgradeData.weaponUpgradeParameters ?? [];
    public WeaponUpgradeParameters defaultParameters => weaponUpgradeData.defaultParameters;
    public AmmoParameters ammoParameters => defaultParameters.ammoParameters;

    public bool HasNextUpgrade => upgradeLevel + 1 < weaponUpgardes.Count;

    static GameData Profile => DataManager.Instance.Gamedata;

    /// With what table and profile say now.
    public static GunWeaponUpgrader Of(int gunId)
    {
        var gun = new GunWeaponUpgrader(gunId);
        gun.LoadDataFromDisk();
        gun.LoadData();
        return gun;
    }

    public void LoadDataFromDisk() => weaponUpgradeData = WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(gunId);

    public void LoadData()
    {
        Profile.ammoCount.Add(gunId, ammoParameters.defaultAmmo);
        OnEnable();
    }

    /// Reads again what the profile says.
    public void OnEnable()
    {
        if (Profile.upgradeLevel.Contains(gunId)) upgradeLevel = Profile.upgradeLevel[gunId];
        if (Profile.ammoCount.Contains(gunId)) ammo = Profile.ammoCount[gunId];
    }

    public WeaponUpgradeParameters GetCurrentLevelUpgradeParameters() =>
        upgradeLevel >= 0 && upgradeLevel < weaponUpgardes.Count ? weaponUpgardes[upgradeLevel] : defaultParameters;

    /// At the last level: that one.
    public WeaponUpgradeParameters GetNextUpgradeParameters() =>
        upgradeLevel + 1 < weaponUpgardes.Count ? weaponUpgardes[upgradeLevel + 1] : GetCurrentLevelUpgradeParameters();

    public WeaponUpgradeParameters GetlastLevelUpgradeParameters() => weaponUpgardes.Count > 0 ? weaponUpgardes[^1] : defaultParameters;

    public WeaponUpgradeParameters GotoNextUpgrade()
    {
        MoveTo(upgradeLevel + 1);
        return GetCurrentLevelUpgradeParameters();
    }

    public bool Equals(GunWeaponUpgrader? other) => other?.gunId == gunId;
    public override bool Equals(object? obj) => Equals(obj as GunWeaponUpgrader);
    public override int GetHashCode() => gunId;

    void MoveTo(int level)
    {
        if (level >= NeverUpgraded && level < weaponUpgardes.Count) Profile.upgradeLevel.AddOrUpdate(gunId, upgradeLevel = level);
        DataManager.Instance.SaveGameData(false);
    }
}
