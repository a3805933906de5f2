namespace Ferrowind;

public sealed class TopViewCameraModeCommand : ICommand
{
    public void Execute()
    {
        if (GameManager.Instance is not { LocalPlayer: { } player } match) return;
        match.SetCameraMode(CameraMode.TopView);
        if (!player.IsAlive()) CameraManager.Instance?.playerCamera2D.Live()?.ChangeSpectatorCameraTargetPlayer();
    }
}
