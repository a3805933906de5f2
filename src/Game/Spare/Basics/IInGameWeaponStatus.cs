namespace Ferrowind;

public interface IInGameWeaponStatus
{
    bool GetInGameUnlockStatusOfWeapon(int weaponId);
}
