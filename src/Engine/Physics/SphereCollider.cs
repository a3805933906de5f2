namespace Ferrowind.Engine.Physics;

/// Stays round: the largest side of the object's scale counts.
public sealed class SphereCollider : ConvexCollider
{
    float radius = 0.5f;

    public float Radius { get => radius; set => Change(ref radius, value); }

    private protected override Solid Shape()
    {
        var scale = Vector3.Abs(Transform.WorldScale);
        float largest = MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
        return Solid.Capsule(this, Transform.ToWorld(Centre), Quaternion.Identity, 0, MathF.Max(radius * largest, Thinnest));
    }
}
