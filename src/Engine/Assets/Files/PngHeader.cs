/*
 * Reads and checks the fixed start of a PNG file, so that its size is known without decoding. The
 * overload for a path reads just these bytes and hands them to the other one, which refuses what
 * it can't accept with InvalidDataException. Decoding derives its array sizes from the checked
 * fields.
 */
using System.Buffers.Binary;

namespace Ferrowind.Engine.Assets.Files;

/// What stands at the beginning of every PNG file.
internal readonly record struct PngHeader(int Width, int Height, int Depth, PngColour Colour, bool Interlaced)
{
    /// <summary>
    /// 8 bytes of signature and the 25 of the header chunk: length, kind, 13 bytes of data,
    /// checksum.
    /// </summary>
    public const int Length = 33;
    const int LargestSide = 16384, MostPixels = 1 << 26;

    public static ReadOnlySpan<byte> Signature => [0x89, (byte)'P', (byte)'N', (byte)'G', 13, 10, 26, 10];

    public int Channels => Colour switch { PngColour.Rgb => 3, PngColour.GreyAlpha => 2, PngColour.Rgba => 4, _ => 1 };

    /// <summary>
    /// Rows end at whole bytes: 5 grey pixels of 2 bits are 10 bits and take 2 bytes.
    /// </summary>
    public int RowLength => (Width * Channels * Depth + 7) / 8;

    bool IsKnownFormat => Colour switch
    {
        PngColour.Grey => Depth is 1 or 2 or 4 or 8 or 16,
        PngColour.Palette => Depth is 1 or 2 or 4 or 8,
        PngColour.Rgb or PngColour.GreyAlpha or PngColour.Rgba => Depth is 8 or 16,
        _ => false,
    };

    public static PngHeader Read(string file)
    {
        using var stream = File.OpenRead(file);
        Span<byte> start = stackalloc byte[Length];
        // A file that is too short gives a shorter span, which the other overload refuses.
        return Read(start[..stream.ReadAtLeast(start, Length, throwOnEndOfStream: false)]);
    }

    public static PngHeader Read(ReadOnlySpan<byte> file)
    {
        if (file.Length < Length || !file.StartsWith(Signature)) throw new InvalidDataException("This is no PNG file");
        // Skips the signature and the length and kind of the first chunk.
        var fields = file[16..];
        var header = new PngHeader(BinaryPrimitives.ReadInt32BigEndian(fields), BinaryPrimitives.ReadInt32BigEndian(fields[4..]),
            fields[8], (PngColour)fields[9], fields[12] != 0);
        if (!header.IsKnownFormat) throw new InvalidDataException("The PNG file has an unknown format");
        // The sides are checked first: their product is then at most 1 << 28 and can't overflow.
        if (header.Width is < 1 or > LargestSide || header.Height is < 1 or > LargestSide || header.Width * header.Height > MostPixels)
        {
            throw new InvalidDataException("The PNG file has an impossible size");
        }
        return header;
    }
}
