namespace Ferrowind;

public sealed partial class FirstRunPrompts
{
    public void InstantiateTutorialWeaponScreen() => Place("UiWeapons", hub.OnWeaponButtonPressed, InstantiateTutorialUpgradeScreen);
    public void InstantiateTutorialUpgradeScreen() => Place("UiUpgradeGun", hub.gunSelectScript.OnUpgradeButtonPressed, InstantiateTutorialUpgradeCloseScreen);
}
