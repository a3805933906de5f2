namespace Ferrowind.Engine.Rendering;

/// The planes around what a camera sees. The far one is left out: fog and the far distance of cameras hardly ever cut anything.
internal readonly struct Frustum
{
    readonly Vector4 left, right, bottom, top, near;

    public Frustum(in Matrix4x4 viewProjection)
    {
        var columns = Matrix4x4.Transpose(viewProjection);
        Vector4 x = Row(columns, 0), y = Row(columns, 1), z = Row(columns, 2), w = Row(columns, 3);
        left = w + x;
        right = w - x;
        bottom = w + y;
        top = w - y;
        near = w + z;
    }

    public bool Sees(in Bounds box) =>
        !(IsOutside(left, box) || IsOutside(right, box) || IsOutside(bottom, box) || IsOutside(top, box) || IsOutside(near, box));

    static Vector4 Row(in Matrix4x4 m, int row) => new(m[row, 0], m[row, 1], m[row, 2], m[row, 3]);

    static bool IsOutside(Vector4 plane, in Bounds box)
    {
        var farthest = new Vector3(plane.X > 0 ? box.Max.X : box.Min.X, plane.Y > 0 ? box.Max.Y : box.Min.Y, plane.Z > 0 ? box.Max.Z : box.Min.Z);
        return Vector3.Dot(new(plane.X, plane.Y, plane.Z), farthest) + plane.W < 0;
    }
}
