using System.Runtime.CompilerServices;

namespace Ferrowind.Engine.Physics;

/// Rays against shapes that stand at the origin, upright along y. Directions have length 1.
/// A ray that starts inside a shape never meets it, and the normal points out of the shape.
internal static class Rays
{
    const float Parallel = 1e-9f;

    /// 1 / direction for tests against boxes; what is nearly 0 becomes huge, never endless.
    public static Vector3 Inverse(Vector3 direction)
    {
        return new(Over(direction.X), Over(direction.Y), Over(direction.Z));
        static float Over(float way) => 1 / (MathF.Abs(way) < Parallel ? MathF.CopySign(Parallel, way) : way);
    }

    /// How far a ray goes before it enters a box along the axes: 0 when it starts inside, endless when it doesn't within its length.
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static float Enter(in Bounds box, Vector3 from, Vector3 inverse, float length)
    {
        Vector3 a = (box.Min - from) * inverse, b = (box.Max - from) * inverse;
        Vector3 near = Vector3.Min(a, b), far = Vector3.Max(a, b);
        float enter = MathF.Max(MathF.Max(near.X, near.Y), MathF.Max(near.Z, 0));
        return enter <= MathF.Min(MathF.Min(far.X, far.Y), MathF.Min(far.Z, length)) ? enter : float.PositiveInfinity;
    }

    public static bool Box(Vector3 from, Vector3 direction, Vector3 half, out float distance, out Vector3 normal)
    {
        var inverse = Inverse(direction);
        var near = (Vector3.CopySign(half, -inverse) - from) * inverse;
        var far = (Vector3.CopySign(half, inverse) - from) * inverse;
        distance = MathF.Max(near.X, MathF.Max(near.Y, near.Z));
        normal = distance == near.X ? new(-MathF.Sign(inverse.X), 0, 0)
            : distance == near.Y ? new(0, -MathF.Sign(inverse.Y), 0)
            : new(0, 0, -MathF.Sign(inverse.Z));
        return distance >= 0 && distance <= MathF.Min(far.X, MathF.Min(far.Y, far.Z));
    }

    public static bool Sphere(Vector3 from, Vector3 direction, float radius, out float distance, out Vector3 normal)
    {
        (distance, normal) = (0, default);
        float along = Vector3.Dot(from, direction), outside = from.LengthSquared() - radius * radius;
        if (outside <= 0 || along >= 0) return false;
        float root = along * along - outside;
        if (root < 0) return false;
        distance = -along - MathF.Sqrt(root);
        normal = (from + direction * distance) / radius;
        return true;
    }

    public static bool Capsule(Vector3 from, Vector3 direction, float halfLength, float radius, out float distance, out Vector3 normal)
    {
        (distance, normal) = (0, default);
        var nearest = new Vector3(0, Math.Clamp(from.Y, -halfLength, halfLength), 0);
        if (Vector3.DistanceSquared(from, nearest) <= radius * radius) return false;
        if (!Tube(from, direction, radius, out distance)) return false;

        float height = from.Y + direction.Y * distance;
        if (distance >= 0 && MathF.Abs(height) <= halfLength)
        {
            normal = new Vector3(from.X + direction.X * distance, 0, from.Z + direction.Z * distance) / radius;
            return true;
        }
        var cap = new Vector3(0, MathF.CopySign(halfLength, height), 0);
        return Sphere(from - cap, direction, radius, out distance, out normal);
    }

    public static bool Cylinder(Vector3 from, Vector3 direction, float halfLength, float radius, out float distance, out Vector3 normal)
    {
        (distance, normal) = (0, default);
        bool within = from.X * from.X + from.Z * from.Z <= radius * radius;
        if (within && MathF.Abs(from.Y) <= halfLength) return false;

        if (MathF.Abs(from.Y) > halfLength && from.Y * direction.Y < 0)
        {
            distance = (MathF.Abs(from.Y) - halfLength) / MathF.Abs(direction.Y);
            float x = from.X + direction.X * distance, z = from.Z + direction.Z * distance;
            if (x * x + z * z <= radius * radius)
            {
                normal = new(0, MathF.Sign(from.Y), 0);
                return true;
            }
        }
        if (within || !Tube(from, direction, radius, out distance) || distance < 0) return false;
        if (MathF.Abs(from.Y + direction.Y * distance) > halfLength) return false;
        normal = new Vector3(from.X + direction.X * distance, 0, from.Z + direction.Z * distance) / radius;
        return true;
    }

    /// Only from its front.
    public static bool Triangle(Vector3 from, Vector3 direction, Vector3 a, Vector3 b, Vector3 c, out float distance)
    {
        distance = 0;
        Vector3 ab = b - a, ac = c - a;
        var normal = Vector3.Cross(ab, ac);
        float facing = -Vector3.Dot(direction, normal);
        if (facing <= 0) return false;

        var start = from - a;
        distance = Vector3.Dot(start, normal) / facing;
        if (distance < 0) return false;
        var turned = Vector3.Cross(start, direction);
        float v = Vector3.Dot(ac, turned), w = -Vector3.Dot(ab, turned);
        return v >= 0 && w >= 0 && v + w <= facing;
    }

    /// A ball that flies towards a collider. It passes what it sits in from the beginning, and what it merely grazes.
    public static bool Ball(Collider collider, Vector3 from, Vector3 direction, float length, float radius, out float distance, out Vector3 point)
    {
        const float Touch = 0.005f, Grazing = 0.02f;
        const int MostSteps = 32;
        distance = 0;
        float gap = collider.Distance(from, length + radius, out point) - radius;
        if (gap <= 0) return false;

        // the way is free as far as the gap reaches, so it goes on by gaps
        for (int i = 0; i < MostSteps && gap > Touch; i++)
        {
            distance += gap;
            if (distance > length) return false;
            gap = collider.Distance(from + direction * distance, length + radius, out point) - radius;
        }
        var towards = point - from - direction * distance;
        return Vector3.Dot(direction, towards) > Grazing * towards.Length();
    }

    /// Where the ray comes to an endless tube round y; for a ray within it or along it that place lies behind or far ahead.
    static bool Tube(Vector3 from, Vector3 direction, float radius, out float distance)
    {
        float a = direction.X * direction.X + direction.Z * direction.Z;
        float b = from.X * direction.X + from.Z * direction.Z;
        float c = from.X * from.X + from.Z * from.Z - radius * radius;
        float root = b * b - a * c;
        distance = a > Parallel ? (-b - MathF.Sqrt(MathF.Max(root, 0))) / a : float.NegativeInfinity;
        return a > Parallel ? root >= 0 : c <= 0;
    }
}
