namespace Ferrowind.Engine.Physics;

public sealed class CapsuleCollider : ConvexCollider
{
    static readonly Quaternion AlongX = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2);
    static readonly Quaternion AlongZ = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2);

    float radius = 0.5f, height = 2;
    int axis = 1;

    public float Radius { get => radius; set => Change(ref radius, value); }

    /// From end to end, the round caps included.
    public float Height { get => height; set => Change(ref height, value); }

    /// 0, 1, 2: it lies along the object's x, y or z.
    public int Axis { get => axis; set => Change(ref axis, value); }

    private protected override Solid Shape()
    {
        var scale = Vector3.Abs(Transform.WorldScale);
        float thick = MathF.Max(radius * MathF.Max(scale[(axis + 1) % 3], scale[(axis + 2) % 3]), Thinnest);
        float straight = MathF.Max(height * scale[axis] / 2 - thick, 0);
        var turn = Transform.Rotation * (axis == 0 ? AlongX : axis == 2 ? AlongZ : Quaternion.Identity);
        return Solid.Capsule(this, Transform.ToWorld(Centre), turn, straight, thick);
    }
}
