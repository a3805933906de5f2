namespace Ferrowind;

/// First person is passed over while the player is dead.
public sealed class FPSCameraModeCommand : ICommand
{
    public void Execute()
    {
        if (GameManager.Instance is { LocalPlayer: { } player } match && player.IsAlive()) match.SetCameraMode(CameraMode.FPS);
    }
}

public sealed class TPSCameraModeCommand : ICommand
{
    public void Execute()
    {
        if (GameManager.Instance is not { LocalPlayer: { } player } match) return;
        match.SetCameraMode(CameraMode.ThirdPerson);
        if (!player.IsAlive()) player.ChangeSpectatorTargetForDeadCamera();
    }
}

public sealed class TopViewCameraModeCommand : ICommand
{
    public void Execute()
    {
        if (GameManager.Instance is not { LocalPlayer: { } player } match) return;
        match.SetCameraMode(CameraMode.TopView);
        if (!player.IsAlive()) CameraManager.Instance?.playerCamera2D.Live()?.ChangeSpectatorCameraTargetPlayer();
    }
}

public sealed class NextCameraModeComand : ICommand
{
    public void Execute()
    {
        CameraManager.Instance?.GotoNextCameraMode();
        CameraManager.Instance?.SetUndoCommand(null);
    }
}

/// Shows the dying player from outside; the view from before comes back with him.
public sealed class DeadEffectCameraModeCommand : ICommand
{
    public void Execute()
    {
        CameraManager.Instance?.RememberFor(CameraMode.ThirdPerson);
        GameManager.Instance?.SetCameraMode(CameraMode.ThirdPerson, checkSupport: false);
    }
}

public sealed class NextDeadCameraTargetCommand : ICommand
{
    public void Execute() => SpectatorStep.Take(cameras => cameras.GotoNextSpectatorTarget());
}

public sealed class PreviousDeadCameraTargetCommand : ICommand
{
    public void Execute() => SpectatorStep.Take(cameras => cameras.GotoPreviousSpectatorTarget());
}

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
