/*
 * Reads a weapon's death impact force from its upgrade data.
 */
namespace Ferrowind;

public sealed partial class WeaponManager
{
    public int GetDeathImpactForceOf(int weaponId) => WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(weaponId).deathImpactForce;
}
