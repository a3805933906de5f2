namespace Ferrowind.Engine.Rendering;

/// The sum of squared distances to a set of planes, as a function of the place.
internal readonly record struct Quadric(
    double XX, double XY, double XZ, double XW, double YY, double YZ, double YW, double ZZ, double ZW, double WW)
{
    public static Quadric Of(Vector3 normal, Vector3 on, float weight)
    {
        double root = Math.Sqrt(weight);
        double x = normal.X * root, y = normal.Y * root, z = normal.Z * root, w = -Vector3.Dot(normal, on) * root;
        return new(x * x, x * y, x * z, x * w, y * y, y * z, y * w, z * z, z * w, w * w);
    }

    public static Quadric operator +(in Quadric a, in Quadric b) => new(
        a.XX + b.XX, a.XY + b.XY, a.XZ + b.XZ, a.XW + b.XW, a.YY + b.YY, a.YZ + b.YZ, a.YW + b.YW, a.ZZ + b.ZZ, a.ZW + b.ZW, a.WW + b.WW);

    public float At(Vector3 p)
    {
        double x = p.X, y = p.Y, z = p.Z;
        return (float)Math.Max(0, x * (XX * x + 2 * (XY * y + XZ * z + XW)) + y * (YY * y + 2 * (YZ * z + YW)) + z * (ZZ * z + 2 * ZW) + WW);
    }
}
