namespace Ferrowind;

public static partial class Utility
{
    static readonly Colour pointerColour = new(1, 1, 0, 0.75f), ballColour = new(1, 0, 0, 0.5f);

    /// A thin rod from the parent forwards.
    public static SceneObject DebugPointer(Transform? parent) => DebugPrimitive("ball", new(0.01f, 0.01f, 3), pointerColour, Vector3.UnitZ, parent);

    public static SceneObject DebugBall(Transform? parent) => DebugPrimitive("ball", new(0.25f), ballColour, Vector3.Zero, parent);

    /// One of the simple shapes, without a collider. With an offset it turns about a point outside itself.
    public static SceneObject DebugPrimitive(string primitiveType, Vector3 scale, Colour color, Vector3 pivotOffset, Transform? parent)
    {
        var marker = new SceneObject($"Debug {primitiveType}", parent);
        var shape = pivotOffset == Vector3.Zero ? marker : new SceneObject(primitiveType, marker.Transform);
        if (shape != marker) shape.Transform.LocalPosition = pivotOffset;
        shape.Transform.LocalScale = scale;
        shape.Add<MeshRenderer>(shown => (shown.Mesh, shown.SharedMaterials) =
            (World.Current.Assets.Load<Mesh>("shapes/" + primitiveType), [new() { Colour = color, Transparent = true }]));
        return marker;
    }
}
