namespace Ferrowind;

/// Shows the dying player from outside; the view from before comes back with him.
public sealed class DeadEffectCameraModeCommand : ICommand
{
    public void Execute()
    {
        CameraManager.Instance?.RememberFor(CameraMode.ThirdPerson);
        GameManager.Instance?.SetCameraMode(CameraMode.ThirdPerson, checkSupport: false);
    }
}
