using Jitter2.Collision.Shapes;
using Jitter2.LinearMath;

namespace Ferrowind.Engine.Physics;

/// A solid as part of a body in the simulation; its pose is relative to the body's centre of mass.
internal sealed class SolidShape(in Solid solid) : RigidBodyShape
{
    readonly Solid solid = solid;
    readonly Quaternion back = Quaternion.Conjugate(solid.Rotation);

    public Collider Owner => solid.Owner!;

    public override void SupportMap(in JVector direction, out JVector result) =>
        result = solid.Position + Vector3.Transform(solid.Farthest(Vector3.Transform(direction, back)), solid.Rotation);

    public override void GetCenter(out JVector point) => point = solid.Position + Vector3.Transform(solid.Inside, solid.Rotation);

    /// Bodies get theirs from Mass.Of.
    public override void CalculateMassInertia(out JSymmetricMatrix inertia, out JVector com, out float mass) =>
        (inertia, com, mass) = (JSymmetricMatrix.Identity, JVector.Zero, 1);
}
