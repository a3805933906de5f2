namespace Ferrowind.Engine.Rendering;

/// Unmoving triangles of one material above one cell of the floor plan, in world space.
internal sealed class SceneryBatch(Material material, int layer, SceneryReach reach)
{
    public Material Material => material;
    public int Layer => layer;
    public bool IsBackdrop => reach != SceneryReach.Near;
    public bool IsLand => reach == SceneryReach.Land;
    public List<Vertex> Vertices { get; } = [];
    public List<int> Triangles { get; } = [];
    public List<SceneryPiece> Pieces { get; } = [];
    public Bounds Box { get; private set; } = Bounds.Empty;
    /// Made when the first ray comes near.
    public SceneryRays Rays => field ??= new(this);

    readonly List<(int First, int Count)> shown = [];
    int shownPieces = -1;

    public int Add(in Vertex vertex)
    {
        Vertices.Add(vertex);
        Box = Box.With(vertex.Position);
        return Vertices.Count - 1;
    }

    /// Nothing of it is switched off; true after Shown.
    public bool IsWhole => shown.Count == 1 && shown[0].Count == Triangles.Count;

    /// The stretches of triangles whose renderers are switched on.
    public List<(int First, int Count)> Shown()
    {
        int signature = 1;
        foreach (var piece in Pieces) signature = signature * 31 + (piece.Renderer.Shown ? 1 : 0);
        if (signature == shownPieces) return shown;
        shownPieces = signature;
        shown.Clear();
        foreach (var piece in Pieces)
        {
            if (!piece.Renderer.Shown) continue;
            if (shown.Count > 0 && shown[^1].First + shown[^1].Count == piece.FirstIndex) shown[^1] = (shown[^1].First, shown[^1].Count + piece.IndexCount);
            else shown.Add((piece.FirstIndex, piece.IndexCount));
        }
        return shown;
    }
}
