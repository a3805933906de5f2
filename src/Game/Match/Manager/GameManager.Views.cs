namespace Ferrowind;

/// Which of his cameras the player sees through.
public sealed partial class GameManager
{
    public CameraMode CameraMode => CameraManager.Instance?.cameraMode ?? defaultCameraMode;

    public Transform? CurrentPlayerCamera =>
        CameraManager.Instance is { cameraMode: CameraMode.TopView, playerCamera2D: { } above } ? above.Transform : LocalPlayer?.GetCurrentCamera();

    public void SetCameraMode(CameraMode cameraMode, bool checkSupport = true)
    {
        if (LocalPlayer is not { } player || CameraManager.Instance is not { } cameras) return;
        if (cameraMode != cameras.cameraMode)
        {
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
        above.EnableCamera(mode == CameraMode.TopView);
        above.target = player.Transform;
    }
}
