namespace Ferrowind;

/// Whether the player may use a gun in the running match.
public sealed class InGameWeaponUnlockStatus : IInGameWeaponStatus
{
    public bool GetInGameUnlockStatusOfWeapon(int weaponId) => GameManager.Instance?.LocalPlayer?.weaponManager.IsGunUnlockedInMission(weaponId) ?? false;
}
