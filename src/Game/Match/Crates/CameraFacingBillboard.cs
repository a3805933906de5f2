namespace Ferrowind;

/// Faces the way in which the player looks.
public sealed class CameraFacingBillboard : Component
{
    protected override void OnLateFrame()
    {
        if (GameManager.Instance?.CurrentPlayerCamera is { } eye) Transform.LookAt(Transform.Position + eye.Forward);
    }
}
