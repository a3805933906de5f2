namespace Ferrowind;

/// Which of his cameras the player sees through.
public sealed partial class GameManager
{
    const byte PresentWeapon = 254;

    public Transform? CurrentPlayerCamera =>
        CameraManager.Instance is { cameraMode: CameraMode.TopView, playerCamera2D: { } above } ? above.Transform : LocalPlayer?.GetCurrentCamera();

    /// A view in which the weapon can't be used is passed over, unless it comes by force.
    public void SetCameraMode(CameraMode cameraMode, bool checkSupport = true, byte weaponId = PresentWeapon)
    {
        if (LocalPlayer is not { } player || CameraManager.Instance is not { } cameras) return;
        if (cameraMode != cameras.cameraMode)
        {
            if (checkSupport && player.weaponManager.currentWeapon is { } weapon &&
                !player.weaponManager.SupportsCameraMode(weaponId == PresentWeapon ? weapon.weaponId : weaponId, cameraMode))
            {
                cameras.GotoNextCameraMode();
                return;
            }
            cameras.cameraMode = cameraMode;
            Show(player, cameras, cameraMode);
        }
        viewChanged.Value?.Invoke();
    }

    static void Show(PlayerManager player, CameraManager cameras, CameraMode mode)
    {
        player.EnableFPSCamera(mode == CameraMode.FPS);
        player.EnableThirdPersonCamera(mode == CameraMode.ThirdPerson);
        if (mode == CameraMode.TopView) player.EnableTopViewCamera();
        if (cameras.playerCamera2D is not { } above) return;
        above.target = player.Transform;
        above.EnableCamera(mode == CameraMode.TopView);
    }
}
