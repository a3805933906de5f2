namespace Ferrowind;

/// Brings a hand to a place: the elbow opens or closes, then the shoulder turns.
static class Arm
{
    const float Slack = 0.001f;

    /// The bones are shoulder, elbow and hand.
    public static void Reach(Transform[] bones, Vector3 place, Quaternion grip)
    {
        var (shoulder, elbow, hand) = (bones[0], bones[1], bones[2]);
        Vector3 upper = shoulder.Position - elbow.Position, lower = hand.Position - elbow.Position;
        float a = upper.Length(), b = lower.Length();
        float way = Math.Clamp(Vector3.Distance(place, shoulder.Position), MathF.Abs(a - b) + Slack, a + b - Slack);
        float bent = MathF.Acos((a * a + b * b - way * way) / (2 * a * b));
        elbow.Rotation = Turn(Vector3.Cross(upper, lower), bent - Angle(upper, lower)) * elbow.Rotation;

        Vector3 now = hand.Position - shoulder.Position, wanted = place - shoulder.Position;
        shoulder.Rotation = Turn(Vector3.Cross(now, wanted), Angle(now, wanted)) * shoulder.Rotation;
        hand.Rotation = grip;
    }

    static float Angle(Vector3 a, Vector3 b) => MathF.Acos(Math.Clamp(Vector3.Dot(Vector3.Normalize(a), Vector3.Normalize(b)), -1, 1));

    static Quaternion Turn(Vector3 axis, float radians) =>
        axis.LengthSquared() < Slack * Slack * Slack ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), radians);
}
