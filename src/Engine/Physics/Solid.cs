using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Ferrowind.Engine.Physics;

/// A convex piece of a collider, placed in the world: what the narrow tests of the physics library work on.
internal readonly struct Solid : ISupportMappable
{
    enum Kind { Box, Capsule, Cylinder, Triangle, Hull }

    /// A surface gets a little body below it, or small things fall through.
    const float SurfaceDepth = 0.2f;

    /// About how much of the box round a hull is full.
    const float HullFill = 0.6f;

    const int RoundSides = 12;

    readonly Kind kind;
    readonly float radius;
    readonly Vector3 half;          // of a box; y alone is the half length of capsule and cylinder
    readonly Vector3 b, c, below;   // a triangle's other corners and the depth under it, seen from the first corner
    readonly Vector3[]? points;

    public readonly Vector3 Position;
    public readonly Quaternion Rotation;
    public readonly Collider? Owner;

    Solid(Kind kind, Collider? owner, Vector3 position, Quaternion rotation, Vector3 half = default, float radius = 0, Vector3[]? points = null)
    {
        (this.kind, Owner, Position, Rotation) = (kind, owner, position, rotation);
        (this.half, this.radius, this.points) = (half, radius, points);
    }

    Solid(Collider? owner, Vector3 a, Vector3 b, Vector3 c) : this(Kind.Triangle, owner, a, Quaternion.Identity)
    {
        (this.b, this.c) = (b - a, c - a);
        below = Vector3.Normalize(Vector3.Cross(this.b, this.c)) * -SurfaceDepth;
    }

    public static Solid Box(Collider? owner, Vector3 position, Quaternion rotation, Vector3 half) => new(Kind.Box, owner, position, rotation, half);

    /// Along its own y; a sphere when it has no length.
    public static Solid Capsule(Collider? owner, Vector3 position, Quaternion rotation, float halfLength, float radius) =>
        new(Kind.Capsule, owner, position, rotation, new(0, halfLength, 0), radius);

    public static Solid Cylinder(Collider? owner, Vector3 position, Quaternion rotation, float halfLength, float radius) =>
        new(Kind.Cylinder, owner, position, rotation, new(0, halfLength, 0), radius);

    /// Its front is where (b - a) x (c - a) points.
    public static Solid Triangle(Collider? owner, Vector3 a, Vector3 b, Vector3 c) => new(owner, a, b, c);

    /// The points lie round the position, which is inside.
    public static Solid Hull(Collider? owner, Vector3 position, Quaternion rotation, Vector3[] points) =>
        new(Kind.Hull, owner, position, rotation, points: points);

    /// Some point within, in its own axes.
    public Vector3 Inside => kind == Kind.Triangle ? (b + c) / 3 + below / 2 : default;

    public float Volume => kind switch
    {
        Kind.Box => 8 * half.X * half.Y * half.Z,
        Kind.Capsule => MathF.PI * radius * radius * (2 * half.Y + 4 * radius / 3),
        Kind.Cylinder => MathF.PI * radius * radius * 2 * half.Y,
        _ => HullFill * Reach().X * Reach().Y * Reach().Z * 8,
    };

    /// How hard each kilogram is to turn about its own axes.
    public Vector3 Inertia
    {
        get
        {
            float roundness = kind switch { Kind.Box => 1 / 3f, Kind.Capsule => 1 / 5f, _ => 1 / 4f };
            var reach = Reach() * Reach() * roundness;
            return new(reach.Y + reach.Z, reach.Z + reach.X, reach.X + reach.Y);
        }
    }

    /// The same solid seen from another place.
    public Solid From(Vector3 origin, Quaternion turn)
    {
        var back = Quaternion.Conjugate(turn);
        return new(this, Vector3.Transform(Position - origin, back), back * Rotation);
    }

    Solid(in Solid other, Vector3 position, Quaternion rotation)
    {
        this = other;
        (Position, Rotation) = (position, rotation);
    }

    /// The point that lies farthest in a direction, both in the solid's own axes.
    public Vector3 Farthest(Vector3 direction)
    {
        switch (kind)
        {
            case Kind.Box:
                return Vector3.CopySign(half, direction);
            case Kind.Capsule:
                float length = direction.Length();
                return Vector3.CopySign(half, direction) + (length > 0 ? direction * (radius / length) : default);
            case Kind.Cylinder:
                float across = MathF.Sqrt(direction.X * direction.X + direction.Z * direction.Z);
                float reach = across > 0 ? radius / across : 0;
                return new(direction.X * reach, MathF.CopySign(half.Y, direction.Y), direction.Z * reach);
            case Kind.Triangle:
                float alongB = Vector3.Dot(b, direction), alongC = Vector3.Dot(c, direction);
                var corner = alongB > alongC ? alongB > 0 ? b : default : alongC > 0 ? c : default;
                return Vector3.Dot(below, direction) > 0 ? corner + below : corner;
            default:
                return FarthestPoint(direction);
        }
    }

    Vector3 FarthestPoint(Vector3 direction)
    {
        var best = points![0];
        float farthest = Vector3.Dot(best, direction);
        for (int i = 1; i < points.Length; i++)
        {
            float distance = Vector3.Dot(points[i], direction);
            if (distance > farthest) (best, farthest) = (points[i], distance);
        }
        return best;
    }

    /// Distance along a direction of length 1, from outside only; not for surfaces and hulls.
    public bool Ray(Vector3 from, Vector3 direction, out float distance, out Vector3 normal)
    {
        var back = Quaternion.Conjugate(Rotation);
        from = Vector3.Transform(from - Position, back);
        direction = Vector3.Transform(direction, back);
        bool hit = kind switch
        {
            Kind.Box => Rays.Box(from, direction, half, out distance, out normal),
            Kind.Capsule => Rays.Capsule(from, direction, half.Y, radius, out distance, out normal),
            _ => Rays.Cylinder(from, direction, half.Y, radius, out distance, out normal),
        };
        if (hit) normal = Vector3.Transform(normal, Rotation);
        return hit;
    }

    /// The nearest point of it; the given point itself when that lies inside. Not for surfaces and hulls.
    public Vector3 Nearest(Vector3 point)
    {
        var local = Vector3.Transform(point - Position, Quaternion.Conjugate(Rotation));
        var nearest = Vector3.Clamp(local, -half, half);
        if (kind == Kind.Capsule) nearest += Shortened(local - nearest);
        else if (kind == Kind.Cylinder) nearest += Shortened(local with { Y = 0 });
        return Position + Vector3.Transform(nearest, Rotation);
    }

    Vector3 Shortened(Vector3 way)
    {
        float length = way.Length();
        return length > radius ? way * (radius / length) : way;
    }

    /// The box around it.
    public Bounds Around()
    {
        if (kind == Kind.Capsule) // the many hit boxes: worth a short cut
        {
            var reach = Vector3.Abs(Vector3.Transform(half, Rotation)) + new Vector3(radius);
            return new(Position - reach, Position + reach);
        }
        Vector3 x = Vector3.UnitX, y = Vector3.UnitY, z = Vector3.UnitZ;
        return new(new(Reach(-x).X, Reach(-y).Y, Reach(-z).Z), new(Reach(x).X, Reach(y).Y, Reach(z).Z));
    }

    /// Half its size along its own axes.
    Vector3 Reach() => new(Farthest(Vector3.UnitX).X, Farthest(Vector3.UnitY).Y, Farthest(Vector3.UnitZ).Z);

    Vector3 Reach(Vector3 direction) => Position + Vector3.Transform(Farthest(Vector3.Transform(direction, Quaternion.Conjugate(Rotation))), Rotation);

    /// Its surface, three corners a triangle. What is round gets flat sides and level ends.
    public void AddTriangles(List<Vector3> corners)
    {
        int sides = kind == Kind.Box ? 4 : RoundSides;
        var up = new Vector3(0, kind == Kind.Capsule ? half.Y + radius : half.Y, 0);
        for (int i = 0; i < sides; i++)
        {
            Vector3 a = Rim(i, sides), b = Rim(i + 1, sides);
            ReadOnlySpan<Vector3> triangles = [up, b + up, a + up, -up, a - up, b - up, a - up, a + up, b + up, a - up, b + up, b - up];
            foreach (var corner in triangles) corners.Add(Position + Vector3.Transform(corner, Rotation));
        }
    }

    Vector3 Rim(int corner, int sides)
    {
        var (z, x) = MathF.SinCos((corner + 0.5f) * MathF.Tau / sides);
        return kind == Kind.Box ? new(MathF.CopySign(half.X, x), 0, MathF.CopySign(half.Z, z)) : new(radius * x, 0, radius * z);
    }

    void ISupportMappable.SupportMap(in JVector direction, out JVector result) => result = Farthest(direction);

    void ISupportMappable.GetCenter(out JVector point) => point = Inside;
}
