/*
 * Passes a weapon bought during play on to WeaponSetManager.
 */
namespace Ferrowind;

public sealed partial class GunStatusShower
{
    public void InGameWeaponPurchased(int weaponId) => WeaponSetManager.Instance.WeaponPurchasedInGame(weaponId);
}
