using Ferrowind.Engine.Rendering;
using Ferrowind.Engine.Rendering.Device;

namespace Ferrowind.Tests;

public sealed class ShadeTests
{
    const int Width = 16;

    /// 1 is as deep as the sun's map goes; the land outside an arena lies deeper.
    [Theory]
    [InlineData(1, 0.5f, false)]
    [InlineData(1, 1.5f, false)]
    [InlineData(0.3f, 0.5f, true)]
    [InlineData(0.3f, 1.5f, true)]
    [InlineData(0.7f, 0.5f, false)]
    public void Only_what_lies_behind_something_is_in_the_shade(float drawn, float depth, bool isDark)
    {
        float[] depths = new float[Width * Width];
        Array.Fill(depths, drawn);
        var shade = new Shade(depths, Width, Matrix4x4.Identity, -Vector3.UnitZ);
        Vector3[] places = [new(0.3f, 0.3f, depth), new(0.7f, 0.3f, depth), new(0.3f, 0.7f, depth)];

        int dark = shade.Sort([.. places.Select(place => new Vertex { Position = place, Normal = Vertex.PackNormal(-Vector3.UnitZ) })], new[] { 0, 1, 2 });

        Assert.Equal(isDark ? places.Length : 0, dark);
    }
}
