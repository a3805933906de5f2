namespace Ferrowind.Engine.Physics;

/// Stands along the object's y.
public sealed class CylinderCollider : ConvexCollider
{
    float radius = 0.5f, height = 1;

    public float Radius { get => radius; set => Change(ref radius, value); }
    public float Height { get => height; set => Change(ref height, value); }

    private protected override Solid Shape()
    {
        var scale = Vector3.Abs(Transform.WorldScale);
        float thick = MathF.Max(radius * MathF.Max(scale.X, scale.Z), Thinnest);
        return Solid.Cylinder(this, Transform.ToWorld(Centre), Transform.Rotation, MathF.Max(height * scale.Y / 2, Thinnest), thick);
    }
}
