namespace Ferrowind.Engine.Physics;

/// What a solid object learns when it begins to touch another.
public readonly struct Contact
{
    public Collider Other { get; init; }
    public Vector3 Point { get; init; }

    /// Away from the other's surface.
    public Vector3 Normal { get; init; }

    /// How fast the two came together, along the normal.
    public float Speed { get; init; }
}
