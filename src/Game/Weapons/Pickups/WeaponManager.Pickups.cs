namespace Ferrowind;

/// Guns of the dead.
public sealed partial class WeaponManager
{
    int drops;

    /// Everybody counts the drops alike, also those of weapons that nobody can take.
    public void DropCurrentWeapon()
    {
        if (currentWeapon == null || playerManager.isTutorialEnemy || GameManager.Instance?.IsWeaponSwitchable(currentWeapon.weaponId) != true) return;
        if (GunPickupManager.Instance?.GetWeaponForPickup(currentWeapon.weaponId, $"{playerManager.playerId.Id}{drops++}") is not { } gun) return;
        gun.SetWeapon(playerManager);
        playerManager.playerViewManager.thirdPersonAnimationController.Live()?.ShowWeapons(false);
    }

    /// The gun comes as its owner had it, and takes the place of the one of its kind.
    public void PickUpGun(WeaponForPickUp weapon)
    {
        SendYouPickedUpWeaponOf(weapon.ownerId, weapon.pickupId);
        LoadUpgradeLevelData(weapon.weaponId, (byte)weapon.upgradeLevel);
        if (weapon.weaponId != currentWeaponId) WeaponSetManager.Instance.WeaponPurchasedInGame(weapon.weaponId);
    }
}
