namespace Ferrowind;

static class SpectatorStep
{
    /// Only the dead watch others.
    public static void Take(Action<CameraManager> step)
    {
        if (CameraManager.Instance is not { } cameras || GameManager.Instance?.LocalPlayer is not { } player || player.IsAlive()) return;
        step(cameras);
        if (cameras.cameraMode == CameraMode.TopView) cameras.playerCamera2D.Live()?.ChangeSpectatorCameraTargetPlayer();
        else player.ChangeSpectatorTargetForDeadCamera();
    }
}
