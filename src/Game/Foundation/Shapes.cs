/*
 * Builds three meshes in code and offers them to the asset store under one folder, so that a load
 * by path ends in Box, Ball or Plane. Places, normals and picture points run in step, and the
 * corners point into them by index, three for a triangle. Each triangle runs counter-clockwise
 * about its normal; listed the other way round it would face away.
 */
namespace Ferrowind;

/// Simple shapes of size 1: "shapes/box", "shapes/ball", and "shapes/plane", which faces along z.
public static class Shapes
{
    const string Folder = "shapes/";
    const int Slices = 16, Rings = 8;

    /// <summary>
    /// What follows the folder picks the shape; another name gives null.
    /// </summary>
    public static void Provide(AssetStore assets) => assets.Provide<Mesh>(Folder, path => path[Folder.Length..] switch
    {
        "box" => Box(),
        "ball" => Ball(),
        "plane" => Plane(),
        _ => null,
    });

    static Mesh Plane() => new()
    {
        Name = "plane",
        Vertices = [new(-0.5f, -0.5f, 0), new(0.5f, -0.5f, 0), new(0.5f, 0.5f, 0), new(-0.5f, 0.5f, 0)],
        Normals = [Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitZ, Vector3.UnitZ],
        Uv = [new(0, 1), new(1, 1), new(1, 0), new(0, 0)],
        Parts = [[0, 1, 2, 0, 2, 3]],
    };

    static Mesh Box()
    {
        var (places, normals, uv, corners) = (new List<Vector3>(), new List<Vector3>(), new List<Vector2>(), new List<int>());
        foreach (var normal in new[] { Vector3.UnitX, -Vector3.UnitX, Vector3.UnitY, -Vector3.UnitY, Vector3.UnitZ, -Vector3.UnitZ })
        {
            // On the top and bottom faces Y runs along the normal, and the cross product with it
            // would be zero, so Z serves there.
            var up = MathF.Abs(normal.Y) > 0.5f ? Vector3.UnitZ : Vector3.UnitY;
            var right = Vector3.Cross(up, normal);
            // Faces share no corners, as each needs its own normal: 6 * 4 makes 24.
            int first = places.Count;
            foreach (var corner in new[] { new Vector2(0, 0), new(0, 1), new(1, 1), new(1, 0) })
            {
                places.Add(normal / 2 + right * (corner.X - 0.5f) + up * (corner.Y - 0.5f));
                normals.Add(normal);
                uv.Add(Vector2.One - corner); // pictures count from their top left, and one looks at the face from outside
            }
            corners.AddRange([first, first + 2, first + 1, first, first + 3, first + 2]);
        }
        return new() { Name = "box", Vertices = [.. places], Normals = [.. normals], Uv = [.. uv], Parts = [[.. corners]] };
    }

    static Mesh Ball()
    {
        var (places, uv, corners) = (new List<Vector3>(), new List<Vector2>(), new List<int>());
        for (int ring = 0; ring <= Rings; ring++)
            for (int slice = 0; slice <= Slices; slice++)
            {
                var (rise, height) = MathF.SinCos(MathF.PI * ring / Rings);
                var (x, z) = MathF.SinCos(MathF.Tau * slice / Slices);
                places.Add(new Vector3(x * rise, height, z * rise) / 2);
                uv.Add(new((float)slice / Slices, (float)ring / Rings));
                // The last slice repeats the place of the first, with 1 instead of 0 across the
                // picture. It and the last ring only close the squares before them.
                if (ring == Rings || slice == Slices) continue;
                // A ring holds 17 places: for ring 1 and slice 2, a is 19 and below is 36.
                int a = ring * (Slices + 1) + slice, below = a + Slices + 1;
                corners.AddRange([a, below, a + 1, a + 1, below, below + 1]);
            }
        return new() { Name = "ball", Vertices = [.. places], Normals = [.. places.Select(Vector3.Normalize)], Uv = [.. uv], Parts = [[.. corners]] };
    }
}
