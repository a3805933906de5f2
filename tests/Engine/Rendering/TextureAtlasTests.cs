using Ferrowind.Engine.Assets;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Tests;

public sealed class TextureAtlasTests
{
    static Texture Plain(int width, int height, byte colour) => new("plain", width, height, [.. Enumerable.Repeat(colour, width * height * 4)]);

    [Theory]
    [InlineData(1024)]
    [InlineData(64)]   // too small for all: they are shrunk
    public void Every_picture_is_found_in_its_area(int maxSize)
    {
        var pictures = new[] { Plain(64, 32, 10), Plain(16, 100, 20), Plain(40, 40, 30) };
        var (atlas, areas) = TextureAtlas.Pack([.. pictures, pictures[0]], maxSize);
        Assert.InRange(atlas.Width, 1, maxSize);
        Assert.Equal(areas[0], areas[3]);
        byte[] pixels = atlas.Pixels()!;
        byte At(Vector2 place) => pixels[((int)(place.Y * atlas.Height) * atlas.Width + (int)(place.X * atlas.Width)) * 4];
        Assert.Equal([10, 20, 30], areas.Take(3).Select(area => (int)At(area.Centre)));
    }
}
