namespace Ferrowind.Engine.Rendering;

/// The sum of squared distances to a set of planes, as a function of the place.
internal readonly record struct Quadric(double XX, double XY, double XZ, double XW, double YY, double YZ, double YW, double ZZ, double ZW, double WW)
{
    public static Quadric Of(Vector3 normal, Vector3 on, float weight)
    {
        double x = normal.X, y = normal.Y, z = normal.Z, w = -Vector3.Dot(normal, on);
        return new(x * x * weight, x * y * weight, x * z * weight, x * w * weight, y * y * weight, y * z * weight, y * w * weight, z * z * weight, z * w * weight, w * w * weight);
    }

    public static Quadric operator +(in Quadric a, in Quadric b) => new(
        a.XX + b.XX, a.XY + b.XY, a.XZ + b.XZ, a.XW + b.XW, a.YY + b.YY, a.YZ + b.YZ, a.YW + b.YW, a.ZZ + b.ZZ, a.ZW + b.ZW, a.WW + b.WW);

    public float At(Vector3 p)
    {
        double x = p.X, y = p.Y, z = p.Z;
        return (float)Math.Max(0, x * (XX * x + 2 * (XY * y + XZ * z + XW)) + y * (YY * y + 2 * (YZ * z + YW)) + z * (ZZ * z + 2 * ZW) + WW);
    }
}
