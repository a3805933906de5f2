namespace Ferrowind;

/// First person is passed over while the player is dead.
public sealed class FPSCameraModeCommand : ICommand
{
    public void Execute()
    {
        if (GameManager.Instance is { LocalPlayer: { } player } match && player.IsAlive()) match.SetCameraMode(CameraMode.FPS);
    }
}
