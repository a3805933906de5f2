namespace Ferrowind;

/// Puts something back to its parent's place each time it is shown.
public sealed class PositionZero : Component
{
    public Transform transform = null!;

    protected override void OnEnable() => transform.LocalPosition = Vector3.Zero;
}
