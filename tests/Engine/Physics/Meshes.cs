/*
 * Builds triangle meshes in code for the physics tests, a box and a patch of hills, both wound so
 * that (b - a) x (c - a) points outwards or up.
 */
using Ferrowind.Engine.Assets;

namespace Ferrowind.Tests.Physics;

static class Meshes
{
    public static Mesh Box(Vector3 size)
    {
        // The bits of i choose the side on x, y and z: corner 5 is 101 in binary, so it lies at
        // +x, -y, +z.
        var corners = Enumerable.Range(0, 8).Select(i => new Vector3((i & 1) - 0.5f, (i >> 1 & 1) - 0.5f, (i >> 2) - 0.5f) * size).ToArray();
        int[] sides = [0, 2, 1, 1, 2, 3, 4, 5, 6, 5, 7, 6, 0, 1, 4, 1, 5, 4, 2, 6, 3, 3, 6, 7, 0, 4, 2, 2, 4, 6, 1, 3, 5, 3, 7, 5];
        return new() { Vertices = corners, Parts = [sides] };
    }

    /// Waves of ground about the origin, up to 1 high and deep.
    public static Mesh Hills(float size, float cell)
    {
        // Corners outnumber cells by one: size 10 with cell 1 gives 11 a side, from -5 to 5.
        int count = (int)(size / cell) + 1;
        var corners = new Vector3[count * count];
        var sides = new List<int>();
        for (int i = 0; i < corners.Length; i++)
        {
            float x = i % count * cell - size / 2, z = i / count * cell - size / 2;
            corners[i] = new(x, MathF.Sin(x * 0.3f) * MathF.Cos(z * 0.25f), z);
            if (i % count < count - 1 && i / count < count - 1) sides.AddRange([i, i + count, i + 1, i + 1, i + count, i + count + 1]);
        }
        return new() { Vertices = corners, Parts = [[.. sides]] };
    }
}
