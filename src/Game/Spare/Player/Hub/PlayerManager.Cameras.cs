namespace Ferrowind;

public sealed partial class PlayerManager
{
    public CameraController? GetCurrentCameraController() => _currentCamera.Live();
}
