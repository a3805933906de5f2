namespace Ferrowind.Engine.Rendering;

/// Left-handed projections with the depth range -1 to 1 that the graphics library expects.
internal static class Projection
{
    public static Matrix4x4 Perspective(float degreesHigh, float aspect, float near, float far)
    {
        float scale = 1 / MathF.Tan(float.DegreesToRadians(degreesHigh) / 2);
        float depth = far - near;
        return new(
            scale / aspect, 0, 0, 0,
            0, scale, 0, 0,
            0, 0, (far + near) / depth, 1,
            0, 0, -2 * far * near / depth, 0);
    }

    public static Matrix4x4 Box(Vector3 min, Vector3 max)
    {
        var size = max - min;
        var middle = (min + max) / size;
        return new(
            2 / size.X, 0, 0, 0,
            0, 2 / size.Y, 0, 0,
            0, 0, 2 / size.Z, 0,
            -middle.X, -middle.Y, -middle.Z, 1);
    }

    /// From the world into the space of an eye that looks along its own z.
    public static Matrix4x4 View(Vector3 position, Quaternion rotation)
    {
        var turn = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(rotation));
        return Matrix4x4.CreateTranslation(-position) * turn;
    }
}
