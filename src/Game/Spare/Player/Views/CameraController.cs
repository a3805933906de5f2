namespace Ferrowind;

public sealed partial class CameraController
{
    public SceneObject? crosshair, crosshairCamera;

    public void EnableCrossHair(bool on)
    {
        crosshair.Live()?.Show(on);
        crosshairCamera.Live()?.Show(on);
    }
}
