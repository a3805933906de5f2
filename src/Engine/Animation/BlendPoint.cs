using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Animation;

/// A clip of a blend, and the values of the parameters at which it shows alone.
internal readonly record struct BlendPoint(Vector2 At, Clip Clip)
{
    /// How much each point counts at a place; together they count 1. Between two points the shares change evenly.
    public static void Weigh(ReadOnlySpan<BlendPoint> points, Vector2 place, Span<float> shares)
    {
        float sum = 0;
        for (int i = 0; i < points.Length; i++)
        {
            float share = 1;
            for (int k = 0; k < points.Length; k++)
            {
                var way = points[k].At - points[i].At;
                if (way != Vector2.Zero) share = Math.Min(share, 1 - Vector2.Dot(place - points[i].At, way) / way.LengthSquared());
            }
            sum += shares[i] = Math.Max(0, share);
        }
        for (int i = 0; i < points.Length; i++) shares[i] = sum > 0 ? shares[i] / sum : 1f / points.Length;
    }
}
