using Ferrowind.Engine.Assets;
using Ferrowind.Engine.Physics;

namespace Ferrowind.Engine.Rendering;

/// The hidden backs of small things that lie on a body: without them there are triangles enough for the fronts.
internal sealed class HiddenTriangles(Mesh mesh, MeshThings things)
{
    // Parts of the mesh's size.
    const float Cover = 0.05f, Start = 0.0015f, SmallThing = 0.14f;
    static readonly Vector2[] slants =
    [
        new(0, 0), new(0.6f, 0.3f), new(-0.5f, 0.6f), new(-0.4f, -0.6f), new(0.5f, -0.5f), new(1.4f, 0), new(-1.4f, 0), new(0, 1.4f), new(0, -1.4f),
    ];

    readonly TriangleTree tree = new((Vector3[])[.. mesh.Parts.SelectMany(part => part).Select(corner => mesh.Vertices[corner])]);
    readonly float size = mesh.Bounds.Size.Length();

    /// The mesh's parts without them.
    public int[][] LeftOut() => [.. mesh.Parts.Select(part => part.Chunk(3).Where(triangle => !Has(triangle)).SelectMany(triangle => triangle).ToArray())];

    bool Has(int[] triangle)
    {
        Vector3 a = mesh.Vertices[triangle[0]], b = mesh.Vertices[triangle[1]], c = mesh.Vertices[triangle[2]];
        if (things.SizeOf(a) > size * SmallThing) return false;
        var middle = (a + b + c) / 3;
        return ((Vector3[])[middle, (middle + a) / 2, (middle + b) / 2, (middle + c) / 2]).All(place => IsCovered(place, a, b, c));
    }

    bool IsCovered(Vector3 place, Vector3 a, Vector3 b, Vector3 c)
    {
        var outwards = Vector3.Cross(b - a, c - a);
        if (outwards.LengthSquared() < 1e-14f) return true;
        outwards = Vector3.Normalize(outwards);
        var side = Vector3.Normalize(b - a);
        var up = Vector3.Cross(outwards, side);
        var from = place + outwards * (size * Start);
        foreach (var slant in slants)
        {
            var way = Vector3.Normalize(outwards + side * slant.X + up * slant.Y) * (size * Cover);
            if (!tree.Ray(from, way, 1, out _, out _) && !tree.Ray(from + way, -way, 1, out _, out _)) return false;
        }
        return true;
    }
}
