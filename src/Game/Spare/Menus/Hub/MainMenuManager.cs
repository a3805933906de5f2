/*
 * Passes the presses and purchases of premium weapons on to gunSelectScript.
 */
namespace Ferrowind;

public sealed partial class MainMenuManager
{
    public void OnPremiumWeaponButtonPressed() => OpenGunShop(gunSelectScript.PremiumEnableInUi);
    public void OnPremiumWeaponPurchased(int gunId) => gunSelectScript.PremiumWeaponPurchased(gunId);
}
