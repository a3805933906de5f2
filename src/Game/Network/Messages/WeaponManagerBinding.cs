namespace Ferrowind;

/// What a player does with his weapons, so that his copies do the same.
public abstract class WeaponManagerBinding : PlayerBinding, IWeaponManagerParticipant
{
    [field: NotCopied] public WeaponManagerMediator? Mediator { get; set; }

    public void SendYouPickedUpWeaponOf(int playerId, string pickupId) => Send(ReceiveYouPickedUpWeaponOf, playerId, pickupId);
    public void SendWeaponChangedEvent(byte weaponId, byte upgradeLevel) => Send(OnWeaponChangedListener, weaponId, upgradeLevel);
    public void SendWeaponFireEvent() => Send(OnWeaponFire);
    public void SendWeaponReloadEvent() => Send(OnWeaponReload);
    public void SendThrowGrenadeEvent() => Send(OnThrowGrenade);
    public void SendThrowGrenadeEvent(int explosiveId, Vector3 origin, Vector3 lookDirection) => Send(OnThrowGrenade, explosiveId, origin, lookDirection);
    public void SendRemoterFireEvent() => Send(OnRemoterFire);
    public void SendRocketLaunchEvent(Vector3 position, Quaternion rotation) => Send(ReceiveRocketLaunchEvent, position, rotation);
    public void SendWeaponAmmoCount(byte weaponId, int currentAmmo, int totalAmmo) => Send(ReceiveWeaponAmmoCount, weaponId, currentAmmo, totalAmmo);

    [Lan("CmdYouPickedUpWeaponOf", "EventYourWeaponPickedUp", By = By.Owner, To = To.AllButOwner)]
    [Room(By = By.Owner, To = To.AllButOwner)]
    public void ReceiveYouPickedUpWeaponOf(int playerId, string pickupId) => Mediator?.ReceiveYouPickedUpWeaponOf(playerId, pickupId);

    [Lan("CmdSendWeaponChanged", "EventWeaponChanged")]
    public void OnWeaponChangedListener(byte weaponId, byte upgradeLevel) => Mediator?.OnWeaponChangedListener(weaponId, upgradeLevel);

    [Lan("CmdSendWeaponFire", "EventWeaponFire")]
    public void OnWeaponFire() => Mediator?.OnWeaponFire();

    [Lan("CmdSendWeaponReload", "EventWeaponReload")]
    public void OnWeaponReload() => Mediator?.OnWeaponReload();

    [Lan("CmdThrowGreande", "EventThrowGrenade")]
    public void OnThrowGrenade() => Mediator?.OnThrowGrenade();

    [Lan("CmdThrowGreandeParam", "EventThrowGrenadeParam")]
    public void OnThrowGrenade(int explosiveId, Vector3 origin, Vector3 lookDirection) => Mediator?.OnThrowGrenade(explosiveId, origin, lookDirection);

    [Lan("CmdRemoterFire", "EventRemoterFire")]
    public void OnRemoterFire() => Mediator?.OnRemoterFire();

    [Lan("CmdSendRocketLaunchEvent", "EventRocketLaunch", By = By.Owner)]
    [Room]
    public void ReceiveRocketLaunchEvent(Vector3 position, Quaternion rotation) => Mediator?.ReceiveRocketLaunchEvent(position, rotation);

    [Lan("CmdUpdateAmmoCount", "EventUpdateAmmoCount")]
    public void ReceiveWeaponAmmoCount(byte weaponId, int currentAmmo, int totalAmmo) => Mediator?.ReceiveWeaponAmmoCount(weaponId, currentAmmo, totalAmmo);
}

[LanChannel(4)]
public sealed class WeaponManagerUnet : WeaponManagerBinding, ILanBehaviour;

public sealed class WeaponManagerPhoton : WeaponManagerBinding, IRoomBehaviour;
