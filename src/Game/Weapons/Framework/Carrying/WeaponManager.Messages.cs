namespace Ferrowind;

/// What other computers hear of this player's weapons, and what they tell about theirs.
public sealed partial class WeaponManager
{
    public void SendYouPickedUpWeaponOf(int playerId, string pickupId) => Mediator!.SendYouPickedUpWeaponOf(playerId, pickupId);
    public void SendWeaponChangedEvent(byte weaponId, byte upgradeLevel) => Mediator!.SendWeaponChangedEvent(weaponId, upgradeLevel);
    public void SendWeaponFireEvent() => Mediator!.SendWeaponFireEvent();
    public void SendWeaponReloadEvent() => Mediator!.SendWeaponReloadEvent();
    public void SendWeaponAmmoCount(byte weaponId, int currentAmmo, int totalAmmo) => Mediator!.SendWeaponAmmoCount(weaponId, currentAmmo, totalAmmo);

    public void SendRemoterFireEvent() => Mediator!.SendRemoterFireEvent();
    public void SendRocketLaunchEvent(Vector3 position, Quaternion rotation) => Mediator!.SendRocketLaunchEvent(position, rotation);
    public void ReceiveRocketLaunchEvent(Vector3 position, Quaternion rotation) => playerManager.rocketLauncher.FireReceived(position, rotation);
    public void ReceiveYouPickedUpWeaponOf(int playerId, string pickupId) => onYouPickedUpWeaponOf?.Invoke(playerId, pickupId);

    public void ReceiveWeaponAmmoCount(byte weaponId, int currentAmmo, int totalAmmo) =>
        ForBoth(weaponId, weapon => weapon.UpdateAmmoCountFromRemote(currentAmmo, totalAmmo));

    public void OnWeaponFire()
    {
        if (!this.RunsHere) currentWeapon.Live()?.FireReceived();
    }

    /// His bombs burst on every computer.
    public void OnRemoterFire()
    {
        if (!this.RunsHere) Object.Get<RemoteBombs>()?.Detonate();
    }

    public void OnWeaponReload()
    {
        if (!this.RunsHere) currentWeapon.Live()?.ReloadReceived();
    }

    public void SendLaunch(Vector3 position, Quaternion rotation) => Object.Get<BasicLauncherShooter>()!.SendBulletDirectionAndPosition(position, rotation);

    /// The start of a launcher's shot.
    public void FireWeapon(Vector3 position, Quaternion rotation) => currentWeapon.Live()?.FireReceived(position, rotation);
    public void TriggerStateChange(string trigger) => currentWeapon.Live()?.StateChangeTriggerReceived(trigger);

    public void OnWeaponChangedListener(byte weaponId, byte upgradeLevel)
    {
        int slot = weaponIndexIdMapping.IndexOf(weaponId);
        if (this.RunsHere || slot < 0) return;
        LoadUpgradeLevelData(weaponId, upgradeLevel);
        weaponselector.SwitchWeaponReceived(slot);
        playerManager.ShowPlayer();
    }
}
