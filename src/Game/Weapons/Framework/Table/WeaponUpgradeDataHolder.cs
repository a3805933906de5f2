using System.Text.Json.Serialization;

namespace Ferrowind;

/// The weapons of the game. An unknown one is a record without name, and of no category.
public sealed class WeaponUpgradeDataHolder
{
    static readonly WorldValue<WeaponUpgradeDataHolder> instance =
        new(() => DataTable.Read<WeaponUpgradeDataHolder>("weapons", table => table.weaponUpgradeDataList));

    [JsonPropertyName("weapons")]
    public List<WeaponUpgradeData> weaponUpgradeDataList = [];

    public static WeaponUpgradeDataHolder Instance => instance.Value;

    public WeaponUpgradeData GetWeaponUpgradeDataOf(int weaponId)
    {
        foreach (var weapon in weaponUpgradeDataList)
            if (weapon.weaponId == weaponId) return weapon;
        return default;
    }

    public WeaponUpgradeData GetWeaponUpgradeDataOf(string weapoName) =>
        weapoName.Length == 0 ? default : weaponUpgradeDataList.Find(weapon => weapon.name == weapoName);

    public WeaponCategory GetCategoryOfWeapon(int weaponId) => GetWeaponUpgradeDataOf(weaponId).weaponCategory;
    public WeaponCategory GetCategoryOfWeapon(string weaponName) => GetWeaponUpgradeDataOf(weaponName).weaponCategory;
    public string GetClassOfWeapon(int gunId) => GetWeaponUpgradeDataOf(gunId).gunClass ?? "";

    public List<int> GetWeaponsAtLevel(int level) => IdsWhere(needed => needed == level);
    public List<int> GetWeaponsDownAtLevel(int level) => IdsWhere(needed => needed <= level);

    List<int> IdsWhere(Func<int, bool> fits) =>
        [.. weaponUpgradeDataList.Where(weapon => fits(weapon.weaponUnlockParameters.fixedLevel)).Select(weapon => weapon.weaponId).Distinct()];
}
