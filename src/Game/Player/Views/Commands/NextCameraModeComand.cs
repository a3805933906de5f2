namespace Ferrowind;

public sealed class NextCameraModeComand : ICommand
{
    public void Execute()
    {
        CameraManager.Instance?.GotoNextCameraMode();
        CameraManager.Instance?.SetUndoCommand(null);
        GameManager.Instance?.LocalPlayer?.inputTrigger.StopAimer();
    }
}
