/*
 * Gives a gun's class, or empty text if it has none.
 */
namespace Ferrowind;

public sealed partial class WeaponUpgradeDataHolder
{
    public string GetClassOfWeapon(int gunId) => GetWeaponUpgradeDataOf(gunId).gunClass ?? "";
}
