namespace Ferrowind;

public sealed partial class PlayerManager
{
    [NotCopied] CameraController? _currentCamera;

    public Transform? GetCurrentCamera() => _currentCamera.Live()?.playerCamera.Transform;

    /// Shots go through its middle. Who sees himself from above aims as before his own eyes.
    public Camera? AimingCamera => (thirdPersonCamera is { playerCamera.Enabled: true } behind ? behind : fpsCamera.Live())?.playerCamera;

    public void ChangeSpectatorTargetForDeadCamera() => _currentCamera.Live()?.ChangeSpectatorCameraTargetPlayer();

    public void SetCameraConfig(CameraController camera, bool on)
    {
        camera.EnableCamera(on);
        if (on) _currentCamera = camera;
    }

    public void EnableFPSCamera(bool on)
    {
        if (fpsCamera != null) SetCameraConfig(fpsCamera, on);
        if (on) playerViewManager.SwitchToFPSCharacter();
    }

    public void EnableThirdPersonCamera(bool on)
    {
        if (thirdPersonCamera != null) SetCameraConfig(thirdPersonCamera, on);
        if (on) playerViewManager.SwitchToThirdPersonCharacter();
    }

    /// The camera above the map is not the player's own.
    public void EnableTopViewCamera()
    {
        EnableThirdPersonCamera(false);
        playerViewManager.SwitchToThirdPersonCharacter();
    }
}
