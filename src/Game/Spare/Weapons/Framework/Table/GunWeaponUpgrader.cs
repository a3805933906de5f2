/*
 * Gives a gun's unlock and upgrade parameters, and takes it back a level.
 */
namespace Ferrowind;

public sealed partial class GunWeaponUpgrader
{
    public WeaponUnlockParameters weaponUnlockParameters => weaponUpgradeData.weaponUnlockParameters;

    /// <summary>
    /// With three upgrades, level 7 gives the last and -1 the first.
    /// </summary>
    public WeaponUpgradeParameters GetUpgradeParametersofLevel(int upgradeLevel) =>
        weaponUpgardes.Count > 0 ? weaponUpgardes[Math.Clamp(upgradeLevel, 0, weaponUpgardes.Count - 1)] : defaultParameters;

    public void ReverseGunUpgrade() => MoveTo(upgradeLevel - 1);
}
