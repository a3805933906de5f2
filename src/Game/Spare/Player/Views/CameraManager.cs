namespace Ferrowind;

public sealed partial class CameraManager
{
    public CameraMode GetNextPossibleCameraModeFromCurrentMode() => _cameraModes[(_currentCameraModeIndex + 1) % _cameraModes.Length];
    public PlayerManager? GetNextSpectatorTarget() => TargetAt(GetSpectatorCameraTargetPlayerIndex(_spectatorTargetIndex + 1));
    public PlayerManager? GetLastSpectatorTarget() => TargetAt(GetSpectatorCameraTargetPlayerIndex(_spectatorTargetIndex - 1));
}
