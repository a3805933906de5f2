namespace Ferrowind;

/// Smooth chance over a plane, from 0 to 1; the same at the same place.
static class PerlinNoise
{
    const float Reach = 0.70711f; // the farthest from zero that four slopes meet

    public static float At(float x, float y)
    {
        int column = (int)MathF.Floor(x), row = (int)MathF.Floor(y);
        float u = x - column, v = y - row;
        float below = Mix(Slope(column, row, u, v), Slope(column + 1, row, u - 1, v), u);
        float above = Mix(Slope(column, row + 1, u, v - 1), Slope(column + 1, row + 1, u - 1, v - 1), u);
        return Math.Clamp(0.5f + Mix(below, above, v) / Reach / 2, 0, 1);
    }

    static float Slope(int column, int row, float x, float y)
    {
        uint hash = unchecked((uint)column * 374761393 + (uint)row * 668265263);
        hash = unchecked((hash ^ hash >> 13) * 1274126177);
        var (sin, cos) = MathF.SinCos((hash >> 8) * (MathF.Tau / (1 << 24)));
        return x * cos + y * sin;
    }

    static float Mix(float a, float b, float part) => a + (b - a) * part * part * part * (part * (part * 6 - 15) + 10);
}
