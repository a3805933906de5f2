using Ferrowind.Engine.Assets;

namespace Ferrowind.Tests;

/// Meshes for tests.
static class Shape
{
    /// A ball of width 1 with many triangles, facing outwards.
    public static Mesh Ball(int slices, Vector3 centre = default, float width = 1)
    {
        var (places, corners) = (new List<Vector3>(), new List<int>());
        for (int ring = 0; ring <= slices; ring++)
        {
            for (int slice = 0; slice <= slices; slice++)
            {
                var (rise, height) = MathF.SinCos(MathF.PI * ring / slices);
                var (x, z) = MathF.SinCos(MathF.Tau * (slice % slices) / slices);
                places.Add(centre + new Vector3(x * rise, height, z * rise) * width / 2);
                if (ring == slices || slice == slices) continue;
                int a = ring * (slices + 1) + slice, below = a + slices + 1;
                corners.AddRange([a, below, a + 1, a + 1, below, below + 1]);
            }
        }
        return Solid(places, corners);
    }

    /// A box between two corners.
    public static Mesh Box(Vector3 min, Vector3 max)
    {
        Vector3 At(int corner) => new((corner & 1) != 0 ? max.X : min.X, (corner & 2) != 0 ? max.Y : min.Y, (corner & 4) != 0 ? max.Z : min.Z);
        return Solid([.. Enumerable.Range(0, 8).Select(At)],
            [0, 2, 1, 1, 2, 3, 4, 5, 6, 5, 7, 6, 0, 1, 4, 1, 5, 4, 2, 6, 3, 3, 6, 7, 0, 4, 2, 2, 4, 6, 1, 3, 5, 3, 7, 5]);
    }

    static Mesh Solid(List<Vector3> places, List<int> corners)
    {
        var mesh = new Mesh { Vertices = [.. places], Parts = [[.. corners]] };
        mesh.ComputeNormals();
        return mesh;
    }
}
