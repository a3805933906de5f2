namespace Ferrowind;

/// Offline nobody else needs to know.
public sealed class WeaponManagerMediator : PlayerFeatureMediator<IWeaponManagerParticipant>
{
    WeaponManagerMediator(IWeaponManagerParticipant feature) : base(feature) { }

    public static WeaponManagerMediator CreateInstance(IWeaponManagerParticipant weaponManager) => new(weaponManager);

    public bool IsServer() => Twin?.IsServer() ?? true;

    public void SendYouPickedUpWeaponOf(int playerId, string pickupId) => Twin?.SendYouPickedUpWeaponOf(playerId, pickupId);
    public void SendWeaponChangedEvent(byte weaponId, byte upgradeLevel) => Twin?.SendWeaponChangedEvent(weaponId, upgradeLevel);
    public void SendWeaponFireEvent() => Twin?.SendWeaponFireEvent();
    public void SendWeaponReloadEvent() => Twin?.SendWeaponReloadEvent();
    public void SendThrowGrenadeEvent() => Twin?.SendThrowGrenadeEvent();
    public void SendThrowGrenadeEvent(int explosiveId, Vector3 origin, Vector3 lookDirection) =>
        Twin?.SendThrowGrenadeEvent(explosiveId, origin, lookDirection);
    public void SendRemoterFireEvent() => Twin?.SendRemoterFireEvent();
    public void SendRocketLaunchEvent(Vector3 position, Quaternion rotation) => Twin?.SendRocketLaunchEvent(position, rotation);
    public void SendWeaponAmmoCount(byte weaponId, int currentAmmo, int totalAmmo) => Twin?.SendWeaponAmmoCount(weaponId, currentAmmo, totalAmmo);

    public void ReceiveYouPickedUpWeaponOf(int playerId, string pickupId) => Feature.ReceiveYouPickedUpWeaponOf(playerId, pickupId);
    public void OnWeaponChangedListener(byte weaponId, byte upgradeLevel) => Feature.OnWeaponChangedListener(weaponId, upgradeLevel);
    public void OnThrowGrenade() => Feature.OnThrowGrenade();
    public void OnThrowGrenade(int explosiveId, Vector3 origin, Vector3 lookDirection) => Feature.OnThrowGrenade(explosiveId, origin, lookDirection);
    public void OnRemoterFire() => Feature.OnRemoterFire();
    public void OnWeaponFire() => Feature.OnWeaponFire();
    public void OnWeaponReload() => Feature.OnWeaponReload();
    public void ReceiveRocketLaunchEvent(Vector3 position, Quaternion rotation) => Feature.ReceiveRocketLaunchEvent(position, rotation);
    public void ReceiveWeaponAmmoCount(byte weaponId, int currentAmmo, int totalAmmo) => Feature.ReceiveWeaponAmmoCount(weaponId, currentAmmo, totalAmmo);

    protected override void Join(IWeaponManagerParticipant participant) => participant.Mediator = this;
}
