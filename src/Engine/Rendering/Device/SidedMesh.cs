namespace Ferrowind.Engine.Rendering.Device;

/// A mesh whose corners know from which side their grain is laid on. Where triangles of different sides meet, each needs a corner of its
/// own: those stand behind the others, so that the mesh's first triangles still fit, and cost nothing where no grain shows.
internal readonly struct SidedMesh
{
    public Vertex[] Vertices { get; }
    public int[] Triangles { get; }

    public SidedMesh(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<int> triangles)
    {
        List<Vertex> all = [.. vertices];
        bool[] hasSide = new bool[vertices.Length];
        var others = new Dictionary<(int Corner, int Side), int>();
        Triangles = [.. triangles];
        for (int i = 0; i + 2 < Triangles.Length; i += 3)
        {
            int side = SideOf(vertices[triangles[i]].Position, vertices[triangles[i + 1]].Position, vertices[triangles[i + 2]].Position);
            foreach (ref int corner in Triangles.AsSpan(i, 3))
            {
                var sided = vertices[corner].Facing(side);
                if (!hasSide[corner]) (all[corner], hasSide[corner]) = (sided, true);
                if (all[corner].Normal == sided.Normal) continue;
                if (!others.TryGetValue((corner, side), out int other))
                {
                    others[(corner, side)] = other = all.Count;
                    all.Add(sided);
                }
                corner = other;
            }
        }
        Vertices = [.. all];
    }

    static int SideOf(Vector3 a, Vector3 b, Vector3 c)
    {
        var across = Vector3.Abs(Vector3.Cross(b - a, c - a));
        return across.Y >= MathF.Max(across.X, across.Z) ? 0 : across.X >= across.Z ? 1 : -1;
    }
}
