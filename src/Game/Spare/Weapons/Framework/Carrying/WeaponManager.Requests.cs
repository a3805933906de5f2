namespace Ferrowind;

public sealed partial class WeaponManager
{
    public void GiveEquipedGuns() => OnWeaponRequested(WeaponSetManager.Instance.PrimaryGun);
    public void TakeTrialOfWeapon(int weaponId) => OnWeaponRequested(weaponId);

    /// Without the time that a switch takes.
    public void SwitchToWeaponOfName(int weaponId)
    {
        if (!weaponsThirdPerson.ContainsKey(weaponId)) return;
        SendSwitchToWeaponOfName(weaponId);
        ChangeWeapon(weaponId);
    }

    /// Somebody has taken it out of his hands.
    public void YourWeaponPickedUp() => ForBoth(currentWeaponId, static weapon => weapon.Object.Active = false);

    /// Lets the view follow a weapon that doesn't support the present one.
    public void ResolveNextWeaponConflicts(int weaponId)
    {
        if (!IsLocalPlayer() || !weapons.ContainsKey(weaponId)) return;
        currentWeaponId = weaponId;
        cameraModeResolverCommand?.Execute();
    }

    public void EnableLaserBeamLine(bool isEnable) => laserBeam.Live()?.EnableLaser(isEnable);

    /// Nobody aims through a wall.
    public void CurrentWeaponTriggeredInWall(bool triggered) => EnableLaserBeamRaycast(!triggered);
}
