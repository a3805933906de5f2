using Ferrowind.Engine.Rendering.Device;

namespace Ferrowind.Tests;

public sealed class MipPixelsTests
{
    [Fact]
    public void An_enlarged_picture_goes_softly_from_pixel_to_pixel()
    {
        byte[] twoPixels = [0, 8, 255, 0, 200, 8, 255, 100];
        byte[] row = [0, 8, 255, 0, 50, 8, 255, 25, 150, 8, 255, 75, 200, 8, 255, 100];
        Assert.Equal([.. row, .. row], MipPixels.Enlarge(twoPixels, width: 2, height: 1, times: 2));
    }
}
