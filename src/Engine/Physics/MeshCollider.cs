using System.Runtime.CompilerServices;
using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Physics;

/// The triangles of a mesh as walls and ground; for a moving body the hull round them, as one solid piece.
public sealed class MeshCollider : Collider
{
    /// Trees of meshes at their last size, for all worlds.
    static readonly ConditionalWeakTable<Mesh, MeshShape> Shapes = [];

    readonly List<int> near = [];

    Mesh? mesh;

    [NotCopied] MeshShape? shape;
    [NotCopied] Vector3 position;
    [NotCopied] Quaternion turn = Quaternion.Identity;

    public Mesh? Mesh { get => mesh; set => Change(ref mesh, value); }

    internal override Bounds Place()
    {
        (position, turn) = (Transform.Position, Transform.Rotation);
        if (mesh == null) return new(position, position);

        var scale = Transform.WorldScale;
        if (shape == null || !shape.IsOf(mesh, scale)) shape = ShapeOf(mesh, scale);
        return Solid.Box(this, position + Vector3.Transform(shape.Tree.Bounds.Centre, turn), turn, shape.Tree.Bounds.Size / 2).Around();
    }

    static MeshShape ShapeOf(Mesh mesh, Vector3 scale)
    {
        if (Shapes.TryGetValue(mesh, out var known) && known.IsOf(mesh, scale)) return known;
        var made = new MeshShape(mesh, scale);
        Shapes.AddOrUpdate(mesh, made);
        return made;
    }

    internal override bool Ray(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        (distance, normal) = (0, default);
        direction = Vector3.Transform(direction, Quaternion.Conjugate(turn));
        if (shape == null || !shape.Tree.Ray(ToMesh(from), direction, length, out distance, out normal)) return false;
        normal = Vector3.Transform(normal, turn);
        return true;
    }

    internal override float Distance(Vector3 point, float within, out Vector3 nearest)
    {
        nearest = point;
        float least = float.MaxValue;
        if (shape == null) return least;

        var local = ToMesh(point);
        near.Clear();
        shape.Tree.Find(new Bounds(local, local).Grown(within), near);
        foreach (int triangle in near)
        {
            var corners = shape.Tree[triangle];
            var candidate = Triangles.Nearest(local, corners[0], corners[1], corners[2]);
            float distance = Vector3.Distance(local, candidate);
            if (distance < least) (least, nearest) = (distance, FromMesh(candidate));
        }
        return least;
    }

    internal override void AddSolids(in Bounds area, List<Solid> found)
    {
        if (shape == null) return;
        if (Body != null)
        {
            found.Add(Solid.Hull(this, FromMesh(shape.HullCentre), turn, shape.Hull));
            return;
        }
        near.Clear();
        shape.Tree.Find(ToMesh(area), near);
        foreach (int triangle in near)
        {
            var corners = shape.Tree[triangle];
            found.Add(Solid.Triangle(this, FromMesh(corners[0]), FromMesh(corners[1]), FromMesh(corners[2])));
        }
    }

    internal override bool AddTriangles(List<Vector3> corners)
    {
        for (int triangle = 0; triangle < shape?.Tree.Count; triangle++)
            foreach (var corner in shape.Tree[triangle]) corners.Add(FromMesh(corner));
        return false;
    }

    Vector3 ToMesh(Vector3 point) => Vector3.Transform(point - position, Quaternion.Conjugate(turn));

    Vector3 FromMesh(Vector3 point) => position + Vector3.Transform(point, turn);

    Bounds ToMesh(in Bounds area) => Solid.Box(null, ToMesh(area.Centre), Quaternion.Conjugate(turn), area.Size / 2).Around();
}
