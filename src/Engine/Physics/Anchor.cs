using Jitter2.Dynamics;
using JitterBody = Jitter2.Dynamics.RigidBody;

namespace Ferrowind.Engine.Physics;

/// Stands in the simulation for a collider that no moving body carries: things rest on it and bounce off it.
internal sealed class Anchor
{
    readonly Jitter2.World world;
    readonly JitterBody body;
    readonly Vector3 scale;

    public Anchor(Jitter2.World world, Collider collider, List<Solid> solids)
    {
        this.world = world;
        scale = collider.Transform.WorldScale;
        body = world.CreateRigidBody();
        body.MotionType = MotionType.Static;
        Follow(collider);
        Vector3 position = body.Position;
        Quaternion rotation = body.Orientation;
        foreach (var solid in solids) body.AddShape(new SolidShape(solid.From(position, rotation)), MassInertiaUpdateMode.Preserve);
    }

    /// A collider whose object has another size by now needs a new anchor.
    public bool Fits(Collider collider) => Vector3.DistanceSquared(scale, collider.Transform.WorldScale) < 1e-6f * scale.LengthSquared();

    public void Follow(Collider collider)
    {
        body.Position = collider.Transform.Position;
        body.Orientation = collider.Transform.Rotation;
    }

    public void Remove() => world.Remove(body);
}
