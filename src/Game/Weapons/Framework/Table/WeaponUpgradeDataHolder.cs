using System.Runtime.InteropServices;
using System.Text.Json.Serialization;

namespace Ferrowind;

/// The weapons of the game. An unknown one is a record without name, and of no category.
public sealed partial class WeaponUpgradeDataHolder
{
    static readonly WorldValue<WeaponUpgradeDataHolder> instance =
        new(() => DataTable.Read<WeaponUpgradeDataHolder>("weapons", table => table.weaponUpgradeDataList).Complete(WeaponPlans.All));

    [JsonPropertyName("weapons")]
    public List<WeaponUpgradeData> weaponUpgradeDataList = [];

    public static WeaponUpgradeDataHolder Instance => instance.Value;

    /// At which the last gun comes into the shop.
    public int HighestLevel =>
        weaponUpgradeDataList.Select(weapon => weapon.weaponUnlockParameters).Where(terms => terms.price > 0).Max(terms => (int?)terms.fixedLevel) ?? 0;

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

    public List<int> GetWeaponsAtLevel(int level) => IdsWhere(needed => needed == level);
    public List<int> GetWeaponsDownAtLevel(int level) => IdsWhere(needed => needed <= level);

    /// The file tells only what doesn't follow from the rest.
    WeaponUpgradeDataHolder Complete(List<WeaponPlan> plans)
    {
        foreach (ref var weapon in CollectionsMarshal.AsSpan(weaponUpgradeDataList))
        {
            int id = weapon.weaponId;
            var pace = new WeaponPace(plans.Find(plan => plan.weaponId == id)!);
            weapon.defaultParameters = pace.Complete(weapon.defaultParameters);
            weapon.weaponUpgradeParameters = weapon.weaponUpgradeParameters?.ConvertAll(pace.Complete);
        }
        return this;
    }

    List<int> IdsWhere(Func<int, bool> fits) =>
        [.. weaponUpgradeDataList.Where(weapon => fits(weapon.weaponUnlockParameters.fixedLevel)).Select(weapon => weapon.weaponId).Distinct()];
}
