namespace Ferrowind.Engine.Rendering.Device;

/// A box from 0 to 1 in all directions.
internal sealed class BoxMesh
{
    static readonly int[] triangles =
    [
        0, 1, 3, 0, 3, 2, 4, 5, 7, 4, 7, 6,
        0, 1, 5, 0, 5, 4, 2, 3, 7, 2, 7, 6,
        0, 2, 6, 0, 6, 4, 1, 3, 7, 1, 7, 5,
    ];

    readonly GpuMesh mesh;

    public BoxMesh()
    {
        var corners = new Vertex[8];
        for (int i = 0; i < corners.Length; i++) corners[i].Position = new(i & 1, i >> 1 & 1, i >> 2);
        mesh = new(corners, triangles);
    }

    public void Draw() => mesh.Draw(0, triangles.Length);
}
