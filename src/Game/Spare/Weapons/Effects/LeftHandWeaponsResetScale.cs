namespace Ferrowind;

/// Brings what the left hand holds back to its size each time it is shown.
public sealed class LeftHandWeaponsResetScale : Component
{
    public Vector3 localScaleValue;

    protected override void OnEnable() => Transform.LocalScale = localScaleValue;
}
