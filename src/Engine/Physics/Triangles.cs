namespace Ferrowind.Engine.Physics;

internal static class Triangles
{
    /// The nearest point of a triangle: a corner, a place on an edge, or one within.
    public static Vector3 Nearest(Vector3 point, Vector3 a, Vector3 b, Vector3 c)
    {
        Vector3 ab = b - a, ac = c - a, ap = point - a;
        float d1 = Vector3.Dot(ab, ap), d2 = Vector3.Dot(ac, ap);
        if (d1 <= 0 && d2 <= 0) return a;

        var bp = point - b;
        float d3 = Vector3.Dot(ab, bp), d4 = Vector3.Dot(ac, bp);
        if (d3 >= 0 && d4 <= d3) return b;
        float beyondAb = d1 * d4 - d3 * d2;
        if (beyondAb <= 0 && d1 >= 0 && d3 <= 0) return a + ab * (d1 / (d1 - d3));

        var cp = point - c;
        float d5 = Vector3.Dot(ab, cp), d6 = Vector3.Dot(ac, cp);
        if (d6 >= 0 && d5 <= d6) return c;
        float beyondAc = d5 * d2 - d1 * d6;
        if (beyondAc <= 0 && d2 >= 0 && d6 <= 0) return a + ac * (d2 / (d2 - d6));

        float beyondBc = d3 * d6 - d5 * d4;
        if (beyondBc <= 0 && d4 >= d3 && d5 >= d6) return b + (c - b) * ((d4 - d3) / (d4 - d3 + d5 - d6));

        float whole = beyondAb + beyondAc + beyondBc;
        return whole > 0 ? a + ab * (beyondAc / whole) + ac * (beyondAb / whole) : a;
    }
}
