namespace Ferrowind;

/// Other ways to a weapon than the player's own choice.
public sealed partial class WeaponManager
{
    public void GiveEquipedGuns() => OnWeaponRequested(WeaponSetManager.Instance.PrimaryGun);
    public void TakeTrialOfWeapon(int weaponId) => OnWeaponRequested(weaponId);

    /// A lent gun has gone back: whoever holds it goes on with his former one as soon as his hands are free.
    public void OnRentOver(int weaponId)
    {
        WeaponSetManager.Instance.OnRentOver(weaponId);
        if (IsChosen(weaponId)) OnWeaponRequested(GunSlots.InPlaceOf(weaponId));
    }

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

    /// Nobody aims through a wall.
    public void CurrentWeaponTriggeredInWall(bool triggered) => EnableLaserBeamRaycast(!triggered);
}
