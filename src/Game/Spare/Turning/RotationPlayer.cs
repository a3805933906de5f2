namespace Ferrowind;

/// Turns a soldier on show while an arrow key is held, and lets him swing out.
public sealed class RotationPlayer : Component
{
    const float Push = 1.2f, SwingSeconds = 0.1f;

    /// Degrees a second.
    public float RSpeed = 30;
    public string horizontalString = "Horizontal";

    float Ratio;
    Vector3 cumulativeAxis, areVelocity; // degrees about the upright axis

    protected override void OnStart() => Ratio = World.Screen.Width / World.Screen.Height;

    protected override void OnFrame()
    {
        float push = Input.Axis(horizontalString);
        if (push != 0) Transform.LocalRotation *= Orientation.FromAngles(new(0, -MathF.Sign(push) * RSpeed * Time.Delta, 0));
        cumulativeAxis.Y += push * Ratio * Push * Time.Delta;
        if (cumulativeAxis.Y == 0) return;
        Transform.Angles -= cumulativeAxis;
        cumulativeAxis = FastImplementations.SmoothDamp(cumulativeAxis, Vector3.Zero, ref areVelocity, SwingSeconds);
    }
}
