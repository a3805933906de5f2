/*
 * Checks that Colour.Parse reads six or eight hex digits and gives opaque white for other text.
 */
namespace Ferrowind.Tests;

public sealed class ColourTests
{
    [Theory]
    [InlineData("#ff8000", 1, 0.5, 0, 1)]
    [InlineData("#0000ff80", 0, 0, 1, 0.5)]
    [InlineData("no colour", 1, 1, 1, 1)]
    public void Text_becomes_a_colour(string text, float r, float g, float b, float a)
    {
        var colour = Colour.Parse(text);
        Assert.Equal((r, g, b, a), (colour.R, colour.G, colour.B, colour.A),
            (x, y) => Near(x.Item1, y.Item1) && Near(x.Item2, y.Item2) && Near(x.Item3, y.Item3) && Near(x.Item4, y.Item4));
        // Hex 80 is 128 of 255, about 0.502, so an exact comparison with 0.5 would fail.
        static bool Near(float x, float y) => MathF.Abs(x - y) < 0.01f;
    }
}
