namespace Ferrowind;

/// Knows which gun the player could buy next.
public static class MainMenuRecommendItem
{
    const int None = -1;

    static DataManager Store => DataManager.Instance;

    /// The first plain gun of that level, or with repeat of the next level that has one; -1 when there is none, and then what would show it is hidden.
    public static int SetRecommendedItem(int gunLevel, SceneObject? disableObject, bool repeat)
    {
        bool foundAny = false;
        foreach (int level in repeat ? LevelsFrom(gunLevel) : [gunLevel])
        {
            var candidates = WeaponUpgradeDataHolder.Instance.GetWeaponsAtLevel(level).Where(CouldBeBought).ToList();
            foundAny |= candidates.Count > 0;
            if (candidates.Count > 0 && CategoryOf(candidates[0]) is WeaponCategory.Primary or WeaponCategory.Secondary) return candidates[0];
        }
        if (disableObject != null && (repeat || !foundAny)) disableObject.Active = false;
        return None;
    }

    /// Only those that have guns: a player may be of any level.
    static IEnumerable<int> LevelsFrom(int first) => WeaponUpgradeDataHolder.Instance.weaponUpgradeDataList
        .Select(weapon => weapon.weaponUnlockParameters.fixedLevel)
        .Where(level => level >= first && level <= Math.Max(first, Store.maxLevelNoForBuyAllGun))
        .Distinct().Order();

    /// The dearest plain gun that the player can have at once.
    public static int? BestToBuyNow()
    {
        var weapons = WeaponUpgradeDataHolder.Instance;
        return weapons.GetWeaponsDownAtLevel(Store.Gamedata.Level)
            .Where(weapon => CategoryOf(weapon) is WeaponCategory.Primary or WeaponCategory.Secondary && CouldBeBought(weapon)
                && Wallet.Has(GunTrade.PriceOf(weapon)))
            .OrderByDescending(weapon => GunTrade.PriceOf(weapon).Cash).Select(weapon => (int?)weapon).FirstOrDefault();
    }

    /// In the gun shop.
    public static void RecommendItems(int gunId) => MainMenuManager.Instance.gunSelectScript.GunSelectButton(gunId);

    static bool CouldBeBought(int weapon)
    {
        var profile = Store.Gamedata;
        return !profile.Unlockgun.Contains(weapon) && !Store.specialGunName.Contains(weapon) && weapon != profile.equipedPrimaryGunId
            && weapon != profile.equipedSecondaryGunId && CategoryOf(weapon) is not (WeaponCategory.PremiumPrimary or WeaponCategory.PremiumSecondary);
    }

    static WeaponCategory CategoryOf(int weapon) => WeaponUpgradeDataHolder.Instance.GetCategoryOfWeapon(weapon);
}
