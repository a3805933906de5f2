namespace Ferrowind;

/// A roof that gives way to who looks down from above.
public sealed class RoofController : Component
{
    protected override void OnStart() => GameManager.cameraModeChanged += OnCameraModeChanged;
    protected override void OnDestroy() => GameManager.cameraModeChanged -= OnCameraModeChanged;

    void OnCameraModeChanged()
    {
        if (CameraManager.Instance is { } cameras) Object.Active = cameras.cameraMode != CameraMode.TopView;
    }
}
