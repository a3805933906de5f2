using System.Runtime.InteropServices;
using Ferrowind.Engine.Physics;

namespace Ferrowind.Engine.Rendering;

/// Rays against the triangles of a batch. Those that follow each other mostly lie side by side, so a box round some of them spares the rest.
internal sealed class SceneryRays
{
    const int CornersInBox = 3 * 16;
    /// Triangles of ropes, rails and twigs are narrower.
    const float Narrowest = 0.3f;

    readonly SceneryBatch batch;
    readonly List<Bounds> boxes = [];

    public SceneryRays(SceneryBatch batch)
    {
        this.batch = batch;
        foreach (var piece in batch.Pieces)
            for (int first = 0; first < piece.IndexCount; first += CornersInBox) boxes.Add(BoxOf(CornersFrom(piece, first)));
    }

    /// Meets what is switched on, from both sides: the eye may be at either end. The distance and the normal change when something is nearer.
    public void Cast(Vector3 from, Vector3 direction, Vector3 inverse, ref float distance, ref Vector3 normal)
    {
        int box = 0;
        foreach (var piece in batch.Pieces)
        {
            for (int first = 0; first < piece.IndexCount; first += CornersInBox, box++)
                if (piece.Renderer.Shown && Rays.Enter(boxes[box], from, inverse, distance) <= distance)
                    Cast(from, direction, CornersFrom(piece, first), ref distance, ref normal);
        }
    }

    void Cast(Vector3 from, Vector3 direction, ReadOnlySpan<int> corners, ref float distance, ref Vector3 normal)
    {
        var vertices = CollectionsMarshal.AsSpan(batch.Vertices);
        for (int i = 0; i < corners.Length; i += 3)
        {
            Vector3 a = vertices[corners[i]].Position, b = vertices[corners[i + 1]].Position, c = vertices[corners[i + 2]].Position;
            bool isMet = Rays.Triangle(from, direction, a, b, c, out float near) || Rays.Triangle(from, direction, a, c, b, out near);
            if (!isMet || near >= distance) continue;
            var across = Vector3.Cross(b - a, c - a);
            float longest = MathF.Max(Vector3.Distance(a, b), MathF.Max(Vector3.Distance(b, c), Vector3.Distance(c, a)));
            if (across.Length() > Narrowest * longest) (distance, normal) = (near, Vector3.Normalize(across));
        }
    }

    ReadOnlySpan<int> CornersFrom(SceneryPiece piece, int first) =>
        CollectionsMarshal.AsSpan(batch.Triangles).Slice(piece.FirstIndex + first, Math.Min(CornersInBox, piece.IndexCount - first));

    Bounds BoxOf(ReadOnlySpan<int> corners)
    {
        var box = Bounds.Empty;
        foreach (int corner in corners) box = box.With(batch.Vertices[corner].Position);
        return box;
    }
}
