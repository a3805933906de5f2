namespace Ferrowind.Engine.Physics;

/// A collider of one simple shape.
public abstract class ConvexCollider : Collider
{
    private protected const float Thinnest = 0.001f;

    [NotCopied] Solid solid;

    Vector3 centre;

    public Vector3 Centre { get => centre; set => Change(ref centre, value); }

    /// The shape as the object's pose makes it.
    private protected abstract Solid Shape();

    internal sealed override Bounds Place()
    {
        solid = Shape();
        return solid.Around();
    }

    internal sealed override bool Ray(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal) =>
        solid.Ray(from, direction, out distance, out normal) && distance <= length;

    internal sealed override float Distance(Vector3 point, float within, out Vector3 nearest)
    {
        nearest = solid.Nearest(point);
        return Vector3.Distance(point, nearest);
    }

    internal sealed override void AddSolids(in Bounds area, List<Solid> found) => found.Add(solid);

    internal sealed override bool AddTriangles(List<Vector3> corners)
    {
        solid.AddTriangles(corners);
        return true;
    }
}
