#pragma warning disable
// Signatures for those who build beside this module; each goes when its own file comes.

namespace Ferrowind.Engine.Physics;

public sealed class PhysicsSpace
{
    World world; float owed; internal PhysicsSpace(World world) => this.world = world;
    internal void Advance() { for (owed += world.Time.Delta; owed >= 0.02f; owed -= 0.02f) { world.Time.InPhysics = true; world.PhysicsPass(); world.Time.InPhysics = false; } } // 0 to 5 steps: the world's OnPhysicsStep pass, movement, contacts and triggers
    public bool CastRay(Vector3 from, Vector3 direction, float length, int mask, out Hit hit) => throw new NotImplementedException();
    public bool CastLine(Vector3 from, Vector3 to, int mask, out Hit hit) => throw new NotImplementedException();
    public void Overlap(Vector3 centre, float radius, int mask, List<Collider> found) { }
}
public readonly struct Hit { public Collider? Collider { get; } public SceneObject? Object { get; } public RigidBody? Body { get; } public Vector3 Point { get; } public Vector3 Normal { get; } public float Distance { get; } public bool IsEmpty { get; } }
public sealed class LayerTable
{
    public void Define(int number, string name) { } public int Number(string name) => 0; public string Name(int number) => ""; public int Mask(params string[] names) => 0; public void Meet(int a, int b, bool meet) { }
}
public abstract class Collider : Component { public bool IsTrigger { get; set; } public bool QueryOnly { get; set; } }
public sealed class BoxCollider : Collider { public Vector3 Centre, Size; } public sealed class SphereCollider : Collider { public Vector3 Centre; public float Radius; }
public sealed class CapsuleCollider : Collider { public Vector3 Centre; public float Radius, Height; public int Axis = 1; } public sealed class MeshCollider : Collider { public Assets.Mesh? Mesh; public bool Convex; }
public sealed class RigidBody : Component
{
    public float Mass { get; set; } public bool Kinematic { get; set; } public bool Gravity { get; set; } public bool Swept { get; set; } public Vector3 Velocity { get; set; } public Vector3 AngularVelocity { get; set; }
    public void Push(Vector3 force, ForceKind kind) { } public void PushLocal(Vector3 force, ForceKind kind) { } public void PushAt(Vector3 force, Vector3 point, ForceKind kind) { }
    public void Turn(Vector3 torque, ForceKind kind) { } public void TurnLocal(Vector3 torque, ForceKind kind) { } public void Blast(float power, Vector3 centre, float radius, float lift) { }
}
public enum ForceKind { Force, Impulse }
public sealed class Joint : Component { public RigidBody To; public Vector3 Axis; public float Cone, Twist, Least, Most; }
public readonly struct Contact { public Collider Other { get; } public Vector3 Point { get; } public Vector3 Normal { get; } public float Speed { get; } }
public sealed class CharacterMover : Component
{
    public float Height { get; set; } public float Radius { get; set; } public float StepHeight { get; set; } public float SlopeLimit { get; set; } public Vector3 Centre { get; set; } public bool DetectsCollisions { get; set; }
    public void Move(Vector3 displacement) { } public bool Grounded { get; } public Vector3 Velocity { get; }
}
