namespace Ferrowind;

/// Brings a hand or foot to a place: elbow or knee opens or closes, then shoulder or hip turns.
static class Limb
{
    const float Slack = 0.001f;

    /// The bones from the body outwards: shoulder, elbow and hand, or hip, knee and foot.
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
