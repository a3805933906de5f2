/*
 * Checks how BlendPoint.Weigh shares a weight of 1 among six points in a plane for a given place;
 * the expected text lists the shares in the order of the points.
 */
using Ferrowind.Engine.Animation;
using Ferrowind.Engine.Assets;

namespace Ferrowind.Tests.Animation;

public sealed class BlendTests
{
    static readonly Clip any = new("any", 1);

    // In the middle, forwards, backwards, left, right, half forwards.
    static readonly BlendPoint[] points =
        [.. new Vector2[] { new(0, 0), new(0, 1), new(0, -1), new(-1, 0), new(1, 0), new(0, 0.5f) }.Select(at => new BlendPoint(at, any))];

    /// <summary>
    /// (0, 0.75) lies halfway between (0, 0.5) and (0, 1), so both get 0.5; (0, 5) lies beyond the
    /// outermost point, which takes the whole weight.
    /// </summary>
    [Theory]
    [InlineData(0, 0, "1 0 0 0 0 0")]
    [InlineData(0, 0.5f, "0 0 0 0 0 1")]
    [InlineData(0, 0.75f, "0 0.5 0 0 0 0.5")]
    [InlineData(0, -0.5f, "0.5 0 0.5 0 0 0")]
    [InlineData(0, 5, "0 1 0 0 0 0")]
    [InlineData(-1.25f, 0, "0 0 0 1 0 0")]
    public void Points_near_the_place_share_it(float x, float y, string expected)
    {
        var shares = new float[points.Length];
        BlendPoint.Weigh(points, new(x, y), shares);
        Assert.Equal(expected, string.Join(' ', shares.Select(share => MathF.Round(share, 2))));
    }
}
