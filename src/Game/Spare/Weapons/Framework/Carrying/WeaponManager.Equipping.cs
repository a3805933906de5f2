namespace Ferrowind;

public sealed partial class WeaponManager
{
    /// Only its number: the hands keep what they hold.
    public void SetCurrentWeaponName(int weaponId) => currentWeaponId = weaponId;

    public bool CurrentWepaonSupportsCameraMode(CameraMode cameraMode) => SupportsCameraMode(currentWeaponId, cameraMode);
    public int NoOfSupportedCameraModes(int weaponId) => weapons.TryGetValue(weaponId, out var weapon) ? weapon.supportedCameraModes.Count : -1;
}
