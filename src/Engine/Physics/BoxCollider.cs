namespace Ferrowind.Engine.Physics;

public sealed class BoxCollider : ConvexCollider
{
    Vector3 size = Vector3.One;

    public Vector3 Size { get => size; set => Change(ref size, value); }

    private protected override Solid Shape()
    {
        var half = Vector3.Abs(size * Transform.WorldScale) / 2;
        return Solid.Box(this, Transform.ToWorld(Centre), Transform.Rotation, Vector3.Max(half, new(Thinnest)));
    }
}
