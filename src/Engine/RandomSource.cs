namespace Ferrowind.Engine;

/// The world's dice: equal seeds give equal runs.
public sealed class RandomSource
{
    readonly Random random;

    internal RandomSource(int seed) => random = new(seed);

    /// From a to b, both included.
    public float Range(float a, float b) => a + (b - a) * (float)(random.NextInt64(1 << 24) / (double)((1 << 24) - 1));

    /// From a up to, but without, b.
    public int Range(int a, int b) => b > a ? random.Next(a, b) : a;

    public Quaternion Rotation()
    {
        while (true)
        {
            var q = new Quaternion(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
            if (q.LengthSquared() is > 0.01f and <= 1) return Quaternion.Normalize(q);
        }
    }

    public Vector3 InSphere()
    {
        while (true)
        {
            var p = new Vector3(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
            if (p.LengthSquared() <= 1) return p;
        }
    }

    /// Smooth hills and valleys from 0 to 1, always the same at the same point.
    public float Noise(float x, float y)
    {
        int column = (int)MathF.Floor(x), row = (int)MathF.Floor(y);
        float right = x - column, up = y - row;
        float low = float.Lerp(Slope(column, row, right, up), Slope(column + 1, row, right - 1, up), Smooth(right));
        float high = float.Lerp(Slope(column, row + 1, right, up - 1), Slope(column + 1, row + 1, right - 1, up - 1), Smooth(right));
        return Math.Clamp(0.5f + float.Lerp(low, high, Smooth(up)) * MathF.Sqrt(0.5f), 0, 1);
    }

    static float Smooth(float k) => k * k * k * (k * (k * 6 - 15) + 10);

    /// Each whole point has a tilt of its own; this is its height at a distance from there.
    static float Slope(int column, int row, float right, float up)
    {
        uint mixed = unchecked((uint)(column * 374761393 + row * 668265263));
        mixed = unchecked((mixed ^ mixed >> 13) * 1274126177);
        var (sin, cos) = MathF.SinCos((mixed ^ mixed >> 16) % 4096 * (MathF.Tau / 4096));
        return right * cos + up * sin;
    }
}
