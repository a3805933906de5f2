using Ferrowind.Engine.Assets;

namespace Ferrowind.Tests.Physics;

static class Meshes
{
    public static Mesh Box(Vector3 size)
    {
        var corners = Enumerable.Range(0, 8).Select(i => new Vector3((i & 1) - 0.5f, (i >> 1 & 1) - 0.5f, (i >> 2) - 0.5f) * size).ToArray();
        int[] sides = [0, 2, 1, 1, 2, 3, 4, 5, 6, 5, 7, 6, 0, 1, 4, 1, 5, 4, 2, 6, 3, 3, 6, 7, 0, 4, 2, 2, 4, 6, 1, 3, 5, 3, 7, 5];
        return new() { Vertices = corners, Parts = [sides] };
    }
}
