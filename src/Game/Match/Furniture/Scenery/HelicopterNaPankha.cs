namespace Ferrowind;

/// A rotor.
public sealed class HelicopterNaPankha : MonobehaviorBase
{
    /// How fast it turns, in degrees a second.
    public float pankhaniGati = 10;

    protected override void OnFrame() =>
        Transform.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(pankhaniGati * Time.Delta));
}
