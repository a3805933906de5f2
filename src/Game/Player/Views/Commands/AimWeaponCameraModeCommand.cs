namespace Ferrowind;

/// Looks along the barrel while the player aims; the view from before comes back afterwards.
public sealed class AimWeaponCameraModeCommand : ICommand
{
    public void Execute()
    {
        CameraManager.Instance?.RememberFor(CameraMode.FPS);
        GameManager.Instance?.SetCameraMode(CameraMode.FPS, checkSupport: false);
    }
}
