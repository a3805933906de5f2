using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Physics;

/// A mesh at one size, ready for queries.
internal sealed class MeshShape
{
    readonly Vector3[] vertices;
    readonly Vector3 scale;

    Vector3[]? hull;

    public MeshShape(Mesh mesh, Vector3 scale)
    {
        (vertices, this.scale) = (mesh.Vertices, scale);
        var corners = new Vector3[mesh.Parts.Sum(part => part.Length)];
        int count = 0;
        foreach (int[] part in mesh.Parts)
            foreach (int vertex in part) corners[count++] = vertices[vertex] * scale;
        Tree = new(corners);
    }

    public TriangleTree Tree { get; }

    public Vector3 HullCentre => Tree.Bounds.Centre;

    /// Its outermost points, seen from the centre.
    public Vector3[] Hull => hull ??= vertices.Select(vertex => vertex * scale - HullCentre).Distinct().ToArray();

    public bool IsOf(Mesh mesh, Vector3 scale) => mesh.Vertices == vertices && this.scale == scale;
}
