namespace Ferrowind;

/// Lets the weapon lag a little behind when the view turns.
public sealed class gunSpring : MonobehaviorBase
{
    const float Pull = 1.1f, Damping = 0.8f, Most = 0.3f, StepsPerSecond = 60;

    /// Whose turning it follows.
    public Transform yrotator = null!, xrotator = null!;
    public float rotateamount = 10, speed = 1, VelocityThreshold = 0.01f, PositionThreshold = 0.01f;

    Vector3 startRotation;
    Spring yaw, pitch;

    struct Spring
    {
        public float Angle, Position, Velocity;
    }

    /// It doesn't lag behind what he has turned while he saw himself from outside, or in his last life.
    protected override void OnEnable() => (yaw, pitch) = (new() { Angle = yrotator.LocalAngles.Y }, new() { Angle = xrotator.LocalAngles.X });

    protected override void OnStart() => startRotation = Transform.LocalAngles;

    protected override void OnFrame()
    {
        Follow(ref yaw, yrotator.LocalAngles.Y);
        Follow(ref pitch, xrotator.LocalAngles.X);
        Transform.LocalAngles = startRotation + new Vector3(pitch.Position, yaw.Position, 0) * rotateamount;
    }

    /// The spring is tuned for sixty steps a second.
    void Follow(ref Spring spring, float angle)
    {
        float steps = Time.Delta * StepsPerSecond, turned = Utility.ShortestTurn(angle, spring.Angle);
        spring.Angle = angle;
        spring.Velocity = (spring.Velocity - turned - spring.Position * Pull * steps) * MathF.Pow(Damping, steps);
        spring.Position = Math.Clamp(spring.Position + speed * Time.Delta * spring.Velocity, -Most, Most);
        if (MathF.Abs(spring.Velocity) < VelocityThreshold && MathF.Abs(spring.Position) < PositionThreshold) (spring.Velocity, spring.Position) = (0, 0);
    }
}
