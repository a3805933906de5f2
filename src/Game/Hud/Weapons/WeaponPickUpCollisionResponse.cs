namespace Ferrowind;

/// Offers the human a gun that he stands at. Only the pro pack lets him take it.
public sealed class WeaponPickUpCollisionResponse(PlayerManager player) : IPlayerCollisionResponse
{
    const int NoWeapon = -1;

    static InGamePlayUi? Display => InGamePlayUi.Instance.Live();

    static bool HasProPack => DataManager.Instance.Gamedata is { hasPropackPurchased: true } or { hasProPackActivated: true };

    public void CollisionOccured(Transform owner, Transform collisionPartner)
    {
        if (collisionPartner.Object.Get<WeaponForPickUp>() is not { } gun || !player.IsAlive() || !player.playerId.IsLocalPlayer()) return;
        if (GameManager.Instance?.IsWeaponSwitchable(gun.weaponId) != true) return;
        string name = gun.owner.Live()?.playerId.PlayerName ?? "";
        Display?.WeaponPickupCollision(true, name, gun.weaponId, HasProPack ? () => Take(gun) : null, !HasProPack);
    }

    public void CollisionExited(Transform owner, Transform collisionPartner) => CloseGunPickupUi();

    public void OnWeaponPickedUpOf(int uniqueId, string pickupId) => GunPickupManager.Instance?.GunPickedUp(pickupId);

    public void CloseGunPickupUi()
    {
        if (player.playerId.IsLocalPlayer()) Display?.WeaponPickupCollision(false, null, NoWeapon, null, false);
    }

    /// Somebody may have been faster.
    void Take(WeaponForPickUp gun)
    {
        if (gun == null || !gun.Object.ActiveInHierarchy) return;
        player.weaponManager.PickUpGun(gun);
        GunPickupManager.Instance?.Remove(gun);
    }
}
