namespace Ferrowind;

public sealed class TPSCameraModeCommand : ICommand
{
    public void Execute()
    {
        if (GameManager.Instance is not { LocalPlayer: { } player } match) return;
        match.SetCameraMode(CameraMode.ThirdPerson);
        if (!player.IsAlive()) player.ChangeSpectatorTargetForDeadCamera();
    }
}
