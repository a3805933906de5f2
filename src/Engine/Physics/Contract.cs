#pragma warning disable
// Signatures for those who build beside this module; each goes when its own file comes.

namespace Ferrowind.Engine.Physics;

public sealed class RigidBody : Component
{
    public float Mass { get; set; } public bool Kinematic { get; set; } public bool Gravity { get; set; } public bool Swept { get; set; } public Vector3 Velocity { get; set; } public Vector3 AngularVelocity { get; set; }
    public void Push(Vector3 force, ForceKind kind) { } public void PushLocal(Vector3 force, ForceKind kind) { } public void PushAt(Vector3 force, Vector3 point, ForceKind kind) { }
    public void Turn(Vector3 torque, ForceKind kind) { } public void TurnLocal(Vector3 torque, ForceKind kind) { } public void Blast(float power, Vector3 centre, float radius, float lift) { }
}
public sealed class Joint : Component { public RigidBody To; public Vector3 Axis; public float Cone, Twist, Least, Most; }
