namespace Ferrowind;

/// Turns a thing on show on and on. The arrow keys push it, and to the left it turns back.
public sealed class RotationGun : Component
{
    const float Push = 1.2f;

    /// Degrees a second.
    public float RSpeed = 30;

    float Ratio;

    protected override void OnStart() => Ratio = World.Screen.Width / World.Screen.Height;

    protected override void OnFrame()
    {
        float push = Input.Axis("Horizontal");
        Transform.LocalRotation *= Orientation.FromAngles(new(0, (push < 0 ? RSpeed : -RSpeed) * Time.Delta, 0));
        Transform.Angles -= new Vector3(0, push * Ratio * Push * Time.Delta, 0);
    }
}
