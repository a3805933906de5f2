namespace Ferrowind;

/// The numbers behind the game's feel: thresholds, clamps and fallbacks are as players know them. Angles are degrees.
public static partial class FastImplementations
{
    const float Tiny = float.Epsilon, ShortestDirection = 1e-5f, Degrees = 57.29578f;

    /// Stands for the time of the present frame.
    const float MissingDelta = 100000;

    public static float Clamp(float value, float min, float max) => value < min ? min : value > max ? max : value;
    public static float Clamp01(float value) => Clamp(value, 0, 1);
    public static float Lerp(float a, float b, float t) => a + (b - a) * Clamp01(t);

    public static Vector3 GetNormalize(Vector3 v) => GetNormalize(v, v.Length());
    public static Vector3 GetNormalize(Vector3 v, float magnitude) => magnitude > ShortestDirection ? v / magnitude : Vector3.Zero;
    public static Vector2 GetNormalize(Vector2 v) => v.Length() is var length && length > ShortestDirection ? v / length : Vector2.Zero;
    public static float Distance(Vector3 a, Vector3 b) => Vector3.Distance(a, b);
    public static float Dot(Vector3 lhs, Vector3 rhs) => Vector3.Dot(lhs, rhs);
    public static Vector3 Cross(Vector3 lhs, Vector3 rhs) => Vector3.Cross(lhs, rhs);

    public static Vector3 Project(Vector3 v, Vector3 onNormal)
    {
        float squared = onNormal.LengthSquared();
        return squared < Tiny ? Vector3.Zero : onNormal * (Vector3.Dot(v, onNormal) / squared);
    }

    public static float Angle(Vector3 from, Vector3 to) =>
        MathF.Acos(Clamp(Vector3.Dot(GetNormalize(from), GetNormalize(to)), -1, 1)) * Degrees;

    public static Vector3 ClampMagnitude(Vector3 v, float maxLength)
    {
        float length = v.Length();
        return length > maxLength ? GetNormalize(v, length) * maxLength : v;
    }

    public static bool Equal(Vector3 a, Vector3 b, float allowance) => Vector3.DistanceSquared(a, b) < allowance;
    public static Vector3 V3Lerp(Vector3 a, Vector3 b, float t) => a + (b - a) * Clamp01(t);

    public static Vector3 MoveTowards(Vector3 current, Vector3 target, float maxDistanceDelta)
    {
        float distance = Vector3.Distance(current, target);
        return distance <= maxDistanceDelta || distance == 0 ? target : current + (target - current) / distance * maxDistanceDelta;
    }

    public static Vector3 SmoothDamp(Vector3 current, Vector3 target, ref Vector3 velocity, float smoothTime) =>
        SmoothDamp(current, target, ref velocity, smoothTime, MissingDelta, float.PositiveInfinity);

    /// Follows the target like a spring that never swings past it.
    public static Vector3 SmoothDamp(Vector3 current, Vector3 target, ref Vector3 velocity, float smoothTime, float deltaTime, float maxSpeed)
    {
        if (deltaTime == MissingDelta) deltaTime = World.Current.Time.Delta;
        smoothTime = MathF.Max(smoothTime, 0.0001f);
        float omega = 2 / smoothTime, x = omega * deltaTime, factor = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        var change = float.IsPositiveInfinity(maxSpeed) ? current - target : ClampMagnitude(current - target, maxSpeed * smoothTime);
        var pull = (velocity + omega * change) * deltaTime;
        var next = current - change + (change + pull) * factor;
        velocity = (velocity - omega * pull) * factor;
        if (Vector3.Dot(target - current, next - target) <= 0) return next;
        velocity = Vector3.Zero;
        return target;
    }
}
