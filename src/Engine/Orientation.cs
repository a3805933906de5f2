namespace Ferrowind.Engine;

/// Rotations and the angles (pitch, yaw, roll in degrees) that people write.
public static class Orientation
{
    const float Degrees = 180 / MathF.PI;
    const float LeastAngle = 0.001f; // below this a full turn is none

    public static Quaternion FromAngles(Vector3 angles) =>
        Quaternion.CreateFromYawPitchRoll(angles.Y / Degrees, angles.X / Degrees, angles.Z / Degrees);

    /// Each from 0 up to 360.
    public static Vector3 Angles(Quaternion rotation)
    {
        var forward = Vector3.Transform(Vector3.UnitZ, rotation);
        var right = Vector3.Transform(Vector3.UnitX, rotation);
        float level = MathF.Sqrt(forward.X * forward.X + forward.Z * forward.Z);
        float pitch = MathF.Atan2(-forward.Y, level);
        if (level < 1e-4f) return new(Turn(pitch), Turn(MathF.Atan2(-right.Z, right.X)), 0); // straight up or down: all the rest is yaw
        return new(Turn(pitch), Turn(MathF.Atan2(forward.X, forward.Z)), Turn(MathF.Atan2(right.Y, Vector3.Transform(Vector3.UnitY, rotation).Y)));
    }

    /// The rotation that looks along a direction.
    public static Quaternion Towards(Vector3 direction, Vector3 up)
    {
        if (direction == Vector3.Zero) return Quaternion.Identity;
        var forward = Vector3.Normalize(direction);
        var right = Vector3.Cross(up, forward);
        if (right.LengthSquared() < 1e-8f) right = Vector3.Cross(MathF.Abs(forward.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitZ, forward);
        right = Vector3.Normalize(right);
        up = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1));
    }

    /// The same rotation with length 1: many small turns add up errors, and default is none at all.
    internal static Quaternion Unit(Quaternion rotation)
    {
        float length = rotation.LengthSquared();
        if (MathF.Abs(length - 1) < 1e-6f) return rotation;
        return length > 0 ? Quaternion.Normalize(rotation) : Quaternion.Identity;
    }

    static float Turn(float radians)
    {
        float angle = radians * Degrees;
        if (angle < 0) angle += 360;
        return angle < LeastAngle || angle > 360 - LeastAngle ? 0 : angle;
    }
}
