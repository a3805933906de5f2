namespace Ferrowind.Engine.Physics;

/// What a ray has met; the default value is an empty hit.
public readonly struct Hit
{
    public Collider? Collider { get; init; }
    public Vector3 Point { get; init; }
    public Vector3 Normal { get; init; }
    public float Distance { get; init; }

    public SceneObject? Object => Collider?.Object;

    /// The body that the collider belongs to, if it has one.
    public RigidBody? Body => Collider?.Body;

    /// Also true once the collider is gone.
    public bool IsEmpty => Collider == null;
}
