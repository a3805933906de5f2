namespace Ferrowind;

/// How far an eye can go before a wall.
static class OpenWay
{
    const float Gap = 0.2f, Flattest = 0.15f;

    /// The part of the way that keeps a gap to the wall, also to one that the way only grazes.
    public static float Share(Vector3 from, Vector3 way, int mask)
    {
        float length = way.Length();
        if (!World.Current.Physics.CastRay(from, way, length + Gap / Flattest, mask, out var wall)) return 1;
        float steepness = MathF.Max(Flattest, MathF.Abs(Vector3.Dot(wall.Normal, way)) / length);
        return Math.Clamp((wall.Distance - Gap / steepness) / length, 0, 1);
    }
}
