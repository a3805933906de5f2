namespace Ferrowind;

/// The two guns that the player takes into a match.
public record struct WeaponSet
{
    public int primaryGunId, secondGunId;

    public readonly bool IsOfWeaponSet(int weaponId) => weaponId == primaryGunId || weaponId == secondGunId;
    public readonly int GetAlternativeWeapon(int currentWeaponId) => currentWeaponId == primaryGunId ? secondGunId : primaryGunId;

    /// Takes the place of the gun of its category; whatever is no gun changes nothing.
    public void SetNewlyPurchasedWeapon(int weaponName)
    {
        var category = WeaponUpgradeDataHolder.Instance.GetCategoryOfWeapon(weaponName);
        if (category is WeaponCategory.Primary or WeaponCategory.PremiumPrimary) primaryGunId = weaponName;
        else if (category is WeaponCategory.Secondary or WeaponCategory.PremiumSecondary) secondGunId = weaponName;
    }
}
