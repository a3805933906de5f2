namespace Ferrowind;

/// A roof that gives way to who looks down from above.
public sealed class RoofController : Component
{
    const float WaitForMatch = 2;

    protected override void OnStart() => Routines.After(WaitForMatch, () => GameManager.cameraModeChanged += OnCameraModeChanged, Life.UntilDestroyed, Object);
    protected override void OnDestroy() => GameManager.cameraModeChanged -= OnCameraModeChanged;

    void OnCameraModeChanged()
    {
        if (CameraManager.Instance is { } cameras) Object.Active = cameras.cameraMode != CameraMode.TopView;
    }
}
