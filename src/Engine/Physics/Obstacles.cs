using System.Runtime.InteropServices;
using Jitter2.Collision;

namespace Ferrowind.Engine.Physics;

/// What stands round a mover during one move.
internal sealed class Obstacles(PhysicsSpace space, LayerTable layers)
{
    /// Movers and loose things that are nearer than this overlap: they let each other pass until they have parted.
    const float Parted = 0.005f;

    /// What is nearer than this may count as a touch, which stops every sweep.
    const float Touching = 0.001f;

    struct Obstacle
    {
        public Solid Solid;
        public Bounds Bounds;
        public bool IsFixed;
    }

    readonly List<Collider> near = [];
    readonly List<Solid> solids = [];
    readonly List<Obstacle> all = [];

    /// Collects what may be met within an area.
    public void Gather(CharacterMover mover, in Capsule capsule, in Bounds area)
    {
        all.Clear();
        space.FindNear(area, near);
        var own = mover.Object.Root;
        int layer = mover.Object.Layer;
        foreach (var collider in near)
        {
            if (!collider.IsSolid || !layers.Meets(layer, collider.Object.Layer) || ReferenceEquals(collider.Object.Root, own)) continue;
            solids.Clear();
            collider.AddSolids(area, solids);
            bool isFixed = !collider.IsWalking && collider.Body is null or { Kinematic: true };
            foreach (ref readonly var solid in CollectionsMarshal.AsSpan(solids))
            {
                if (!isFixed && Overlaps(capsule with { Radius = capsule.Radius + Parted }, solid)) continue;
                all.Add(new() { Solid = solid, Bounds = solid.Around(), IsFixed = isFixed });
            }
        }
    }

    /// How far along a way the capsule gets (0 to 1), and what stops it there. The normal points at the capsule; it is zero when the two touch already.
    public bool Sweep(in Capsule capsule, Vector3 way, out float part, out Vector3 normal, out Vector3 point)
    {
        (part, normal, point) = (1, default, default);
        bool isStopped = false;
        var shape = SupportPrimitives.CreateCapsule(capsule.Radius, capsule.Half);
        var area = capsule.Bounds.With(capsule.Moved(way).Bounds);
        foreach (ref readonly var obstacle in CollectionsMarshal.AsSpan(all))
        {
            if (!obstacle.Bounds.Touches(area)) continue;
            ref readonly var solid = ref obstacle.Solid;
            if (!NarrowPhase.Sweep(shape, solid, Quaternion.Identity, solid.Rotation, capsule.Centre, solid.Position, way, default,
                out _, out var at, out var into, out float when) || when > part) continue;
            (part, normal, point, isStopped) = (when, -(Vector3)into, at, true);
        }
        return isStopped;
    }

    /// The push that frees a capsule from the fixed obstacle that it touches or in which it sits deepest; zero when it is free.
    public Vector3 WayOut(in Capsule capsule, float spare)
    {
        var push = Vector3.Zero;
        float deepest = -Touching;
        var shape = SupportPrimitives.CreateCapsule(capsule.Radius, capsule.Half);
        var area = capsule.Bounds.Grown(Touching);
        foreach (ref readonly var obstacle in CollectionsMarshal.AsSpan(all))
        {
            if (!obstacle.IsFixed || !obstacle.Bounds.Touches(area)) continue;
            ref readonly var solid = ref obstacle.Solid;
            if (!NarrowPhase.Collision(shape, solid, Quaternion.Identity, solid.Rotation, capsule.Centre, solid.Position,
                out _, out _, out var into, out float depth) || depth <= deepest) continue;
            deepest = depth;
            push = -(Vector3)into * (depth + spare);
        }
        return push;
    }

    static bool Overlaps(in Capsule capsule, in Solid solid) => NarrowPhase.Overlap(
        SupportPrimitives.CreateCapsule(capsule.Radius, capsule.Half), solid, Quaternion.Identity, solid.Rotation, capsule.Centre, solid.Position);
}
