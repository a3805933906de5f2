namespace Ferrowind;

/// The two guns that the player takes along. Behind a lent one waits the one that he had before.
public static class GunSlots
{
    const int None = -1, LastResort = 24; // for an empty second place

    static GameData Profile => DataManager.Instance.Gamedata;

    public static bool IsEquipped(int gun) => gun == Profile.equipedPrimaryGunId || gun == Profile.equipedSecondaryGunId;

    /// What is in the place that this gun would take; the gun itself when it takes none.
    public static int InPlaceOf(int gun) => IsPrimary(gun) ? Profile.equipedPrimaryGunId : IsSecondary(gun) ? Profile.equipedSecondaryGunId : gun;

    /// The caller saves the profile.
    public static void Equip(int gun)
    {
        bool isLent = Profile.RentgunsList.Contains(gun);
        if (IsPrimary(gun))
        {
            Profile.equipedPrimaryGunId = gun;
            if (!isLent) Profile.preEquipedPrimaryGunId = gun;
        }
        else if (IsSecondary(gun))
        {
            Profile.equipedSecondaryGunId = gun;
            if (!isLent) Profile.preEquipedSecondaryGunId = gun;
        }
    }

    public static void TakeOff(int gun)
    {
        if (gun == Profile.equipedPrimaryGunId)
            Profile.equipedPrimaryGunId = Profile.preEquipedPrimaryGunId == None ? GameData.FirstPrimaryGun : Profile.preEquipedPrimaryGunId;
        if (gun == Profile.equipedSecondaryGunId)
            Profile.equipedSecondaryGunId = Profile.preEquipedSecondaryGunId == None ? LastResort : Profile.preEquipedSecondaryGunId;
    }

    static bool IsPrimary(int gun) => CategoryOf(gun) is WeaponCategory.Primary or WeaponCategory.PremiumPrimary;
    static bool IsSecondary(int gun) => CategoryOf(gun) is WeaponCategory.Secondary or WeaponCategory.PremiumSecondary;
    static WeaponCategory CategoryOf(int gun) => WeaponUpgradeDataHolder.Instance.GetCategoryOfWeapon(gun);
}
