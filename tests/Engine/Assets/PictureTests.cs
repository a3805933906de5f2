/*
 * Checks the PNG reader and writer on whole files, on single filtered rows and on a header with
 * false sizes. Files from another program show that the reader handles kinds of PNG beyond the
 * writer's own, and a round trip shows that the two agree. Pixels are compared as four bytes each:
 * red, green, blue and alpha.
 */
using Ferrowind.Engine.Assets.Files;

namespace Ferrowind.Tests.Assets;

public sealed class PictureTests
{
    /// <summary>
    /// Its 32 Base64 characters are whole groups of four, so the rest of a file can be joined on
    /// before decoding.
    /// </summary>
    const string Start = "iVBORw0KGgoAAAANSUhEUgAAAAMAAAAC"; // of a PNG file of three by two pixels
    const string Colours = "ff0000ff 00ff00ff 0000ffff 0ac85aff ffffffff 000000ff";

    [Theory] // Saved by another program.
    [InlineData("CAIAAAASFvFNAAAAGElEQVQI12P4z8DAAMFcJ6L+///PwMAAAEToBycFzNW5AAAAAElFTkSuQmCC", Colours)]
    [InlineData("BAMAAABvWnspAAAAElBMVEX/AAAA/wAAAP8KyFr///8AAADk9foSAAAADklEQVQI12NgVGAwCQAAAUMApm7mwhAAAAAASUVORK5CYII=", Colours)]
    [InlineData("EAYAAADN5LpZAAAAJElEQVQI103IsQEAAATAsLL60MW+qpEhS1AAPaCaVTPdvyECFhvwEk8cW7zOAAAAAElFTkSuQmCC", Colours)]
    [InlineData("AQAAAAC1D1u3AAAADElEQVQI12NwYDgAAAGEAQHbXI8PAAAAAElFTkSuQmCC", "000000ff ffffffff 000000ff ffffffff ffffffff 000000ff")]
    [InlineData("CAQAAAA3fa6RAAAAF0lEQVQI12Mw+7/tv9B/hun///9n+A8AOZ8Ij02IjsMAAAAASUVORK5CYII=", "363636ff b6b6b6ff 121212ff 979797ff ffffffff 000000ff")]
    public void Every_kind_of_png_becomes_colours(string rest, string pixels)
    {
        var picture = PngReader.Read(Convert.FromBase64String(Start + rest));
        Assert.Equal((3, 2), (picture.Width, picture.Height));
        Assert.Equal(pixels, string.Join(' ', picture.Pixels.Chunk(4).Select(Convert.ToHexStringLower)));
    }

    /// <summary>
    /// The row is restored in place, so the left neighbour is a byte already restored, or 0 for the
    /// first. Average, for example: 1 + (0 + 10) / 2 = 6, then 2 + (6 + 20) / 2 = 15, which is 0f.
    /// </summary>
    [Theory]
    [InlineData(PngFilter.None, "01 02 03 04")]
    [InlineData(PngFilter.Left, "01 03 06 0a")]
    [InlineData(PngFilter.Above, "0b 16 21 2c")]
    [InlineData(PngFilter.Average, "06 0f 19 24")]
    [InlineData(PngFilter.Paeth, "0b 16 21 2c")]
    public void Rows_are_restored_from_their_neighbours(int filter, string expected)
    {
        byte[] row = [1, 2, 3, 4];
        PngFilter.Undo(filter, row, [10, 20, 30, 40], step: 1);
        Assert.Equal(expected, string.Join(' ', row.Select(value => value.ToString("x2"))));
    }

    [Fact]
    public void A_small_file_that_claims_to_be_a_huge_picture_takes_no_room()
    {
        // Width and height are big-endian from bytes 16 and 20, so 32 in bytes 18 and 22 adds 32 *
        // 256 = 8192 to each; byte 24 is the bit depth.
        byte[] file = PngWriter.ToBytes(new(1, 1, new byte[4]));
        (file[18], file[22], file[24]) = (32, 32, 16); // 8192 times 8192 pixels of eight bytes
        // The claimed pixels would take over 500 MB, so staying below 1 MiB shows that the reader
        // gives up before making room for them.
        long before = GC.GetAllocatedBytesForCurrentThread();
        Assert.Throws<InvalidDataException>(() => PngReader.Read(file));
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1 << 20);
        (file[18], file[22]) = (64, 64);
        // With 64 in those bytes the sides pass 16384, and reading the header alone already fails.
        Assert.Throws<InvalidDataException>(() => PngHeader.Read(file));
    }

    [Fact]
    public void What_was_written_is_read_again()
    {
        // The cast wraps at 256, so 7 * 37 = 259 becomes 3. As 37 is odd, the 140 bytes all
        // differ, and a swapped or shifted one shows.
        byte[] pixels = [.. Enumerable.Range(0, 7 * 5 * 4).Select(i => (byte)(i * 37))];
        var again = PngReader.Read(PngWriter.ToBytes(new(7, 5, pixels)));
        Assert.Equal((7, 5), (again.Width, again.Height));
        Assert.Equal(pixels, again.Pixels);
    }
}
