namespace Ferrowind;

public sealed partial class WeaponManager
{
    public bool CurrentWepaonSupportsCameraMode(CameraMode cameraMode) => SupportsCameraMode(currentWeaponId, cameraMode);
    public int NoOfSupportedCameraModes(int weaponId) => weapons.TryGetValue(weaponId, out var weapon) ? weapon.supportedCameraModes.Count : -1;
}
