namespace Ferrowind;

public interface IWeaponManagerParticipant : IPlayerParticipant
{
    WeaponManagerMediator? Mediator { get; set; }

    bool IsServer();
    void SendYouPickedUpWeaponOf(int playerId, string pickupId);
    void ReceiveYouPickedUpWeaponOf(int playerId, string pickupId);
    void SendWeaponChangedEvent(byte weaponId, byte upgradeLevel);
    void SendWeaponFireEvent();
    void SendWeaponReloadEvent();
    void OnWeaponChangedListener(byte weaponId, byte upgradeLevel);
    void SendThrowGrenadeEvent();
    void SendThrowGrenadeEvent(int explosiveId, Vector3 origin, Vector3 lookDirection);
    void OnThrowGrenade();
    void OnThrowGrenade(int explosiveId, Vector3 origin, Vector3 lookDirection);
    void SendRemoterFireEvent();
    void OnRemoterFire();
    void OnWeaponFire();
    void OnWeaponReload();
    void SendRocketLaunchEvent(Vector3 position, Quaternion rotation);
    void ReceiveRocketLaunchEvent(Vector3 position, Quaternion rotation);
    void SendWeaponAmmoCount(byte weaponId, int currentAmmo, int totalAmmo);
    void ReceiveWeaponAmmoCount(byte weaponId, int currentAmmo, int totalAmmo);
}
