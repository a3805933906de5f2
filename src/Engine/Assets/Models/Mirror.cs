namespace Ferrowind.Engine.Assets.Models;

/// From the right-handed space of model files into the game's left-handed one: x changes its sign. Triangles change their direction, too.
internal static class Mirror
{
    static readonly Matrix4x4 side = Matrix4x4.CreateScale(-1, 1, 1);

    public static Vector3 Of(Vector3 place) => new(-place.X, place.Y, place.Z);

    /// A tangent, whose w tells the direction of the third axis.
    public static Vector4 Of(Vector4 tangent) => new(-tangent.X, tangent.Y, tangent.Z, -tangent.W);

    public static Quaternion Of(Quaternion rotation) => new(rotation.X, -rotation.Y, -rotation.Z, rotation.W);

    public static Matrix4x4 Of(Matrix4x4 matrix) => side * matrix * side;
}
