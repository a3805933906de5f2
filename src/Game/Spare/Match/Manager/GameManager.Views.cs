/*
 * Uses the default camera mode while there is no camera manager.
 */
namespace Ferrowind;

public sealed partial class GameManager
{
    public CameraMode CameraMode => CameraManager.Instance?.cameraMode ?? defaultCameraMode;
}
