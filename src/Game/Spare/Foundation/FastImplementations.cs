/*
 * Gathers stateless maths shortcuts for numbers, vectors and rotations. Conversions between
 * rotations and angles go through Orientation, with angles in degrees.
 */
namespace Ferrowind;

public static partial class FastImplementations
{
    public static float Abs(float value) => MathF.Abs(value);
    public static int Abs(int value) => value < 0 ? -value : value;
    public static double Abs(double value) => Math.Abs(value);
    /// <summary>
    /// A NaN makes the comparison false, so a comes back: Max(NaN, 1) is NaN, but Max(1, NaN) is 1.
    /// </summary>
    public static float Max(float a, float b) => a <= b ? b : a;
    public static float Min(float a, float b) => a >= b ? b : a;
    /// <summary>
    /// The lower bound is tested first and crossed bounds don't throw: Clamp(1, 5, 3) gives 5,
    /// Clamp(7, 5, 3) gives 3.
    /// </summary>
    public static int Clamp(int value, int min, int max) => value < min ? min : value > max ? max : value;
    /// <summary>
    /// The tolerance is absolute and doesn't grow with the size of the values.
    /// </summary>
    public static bool Approximately(float a, float b) => MathF.Abs(a - b) <= Tiny;
    public static float SqrtByAlgorithm(float x) => MathF.Sqrt(x);
    public static Vector3 NormalizeAngles(Vector3 v) => new(NormalizeAngle(v.X), NormalizeAngle(v.Y), NormalizeAngle(v.Z));
    public static float GetSqrMagnitude(Vector2 v) => v.LengthSquared();
    public static float GetSqrMagnitude(Vector3 v) => v.LengthSquared();
    public static float GetMagnitude(Vector2 v) => v.Length();

    /// Compares the squared distance with the allowance as it stands: an allowance of 0.01 means a tenth of a unit.
    public static bool Equal(Vector2 a, Vector2 b, float allowance) => Vector2.DistanceSquared(a, b) < allowance;

    public static Vector2 V2Scale(Vector2 a, Vector2 b) => a * b;
    public static Vector2 V2Lerp(Vector2 a, Vector2 b, float t) => a + (b - a) * Clamp01(t);
    /// <summary>
    /// The order matters: the product applies rhs first, then lhs.
    /// </summary>
    public static Quaternion MultiPlyRotation(Quaternion lhs, Quaternion rhs) => lhs * rhs;
    public static Vector3 RotateVectorByQuaternion(Quaternion rotation, Vector3 point) => Vector3.Transform(point, rotation);
    /// <summary>
    /// For unit rotations this is the cosine of half the angle between them.
    /// </summary>
    public static float DotRotation(Quaternion a, Quaternion b) => Quaternion.Dot(a, b);

    /// A rotation and its negation count as different.
    public static bool EqualsRotation(Quaternion lhs, Quaternion rhs) => Quaternion.Dot(lhs, rhs) > 0.999999f;

    /// Blends the angles, not the way: from 350 to 10 degrees it passes through 180.
    public static Quaternion QLerp(Quaternion from, Quaternion to, float t) =>
        Orientation.FromAngles(V3Lerp(Orientation.Angles(from), Orientation.Angles(to), t));

    /// <summary>
    /// The arguments change places: pitch becomes X, yaw Y and roll Z.
    /// </summary>
    public static Quaternion ToQ(float yaw, float pitch, float roll) => Orientation.FromAngles(new(pitch, yaw, roll));
    public static Quaternion ToQ(Vector3 v) => Orientation.FromAngles(v);
    public static Vector3 FromQ2(Quaternion q) => Orientation.Angles(q);

    /// Between 0 and 360, both included.
    public static float NormalizeAngle(float angle)
    {
        // NaN and infinities pass through unchanged, and so does exactly 360.
        if (!float.IsFinite(angle) || angle is >= 0 and <= 360) return angle;
        float rest = angle % 360;
        // The remainder keeps the sign of the angle: -30 stays -30 and becomes 330 here.
        if (rest < 0) rest += 360;
        // Whole positive turns end at 360 and negative ones at zero: 720 gives 360, -720 gives 0.
        return rest == 0 && angle > 0 ? 360 : rest;
    }
    public static float GetMagnitude(Vector3 v) => v.Length();
}
