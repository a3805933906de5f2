using Ferrowind.Engine.Hosting;

namespace Ferrowind.Tests;

public sealed class WindowPixelsTests
{
    /// In the middle of a window of 1280 x 720 pixels, whatever the system calls that size: on a fine screen of a Mac it is half as much.
    [Theory]
    [InlineData(1280, 720)]
    [InlineData(640, 360)]
    public void The_pointer_is_where_it_shows(int width, int height) =>
        Assert.Equal(new(640, 360), WindowPixels.At(new Vector2(width, height) / 2, new(1280, 720), new(width, height)));
}
