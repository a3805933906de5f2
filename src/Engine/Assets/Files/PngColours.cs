/*
 * Brings unfiltered PNG rows of any accepted colour type and depth to four bytes per pixel. ToRgba
 * picks the way: rows that already have this form go back as they are, palette pictures go through
 * LookUp, the rest pixel by pixel through Write. Both ways use Raw for values smaller than a byte.
 */
using System.Runtime.InteropServices;

namespace Ferrowind.Engine.Assets.Files;

/// Turns the values of a PNG file into red, green, blue and opacity.
internal readonly ref struct PngColours(PngHeader header, ReadOnlySpan<byte> palette, ReadOnlySpan<byte> opacity)
{
    const int MostEntries = 256;

    readonly ReadOnlySpan<byte> palette = palette, opacity = opacity;

    public byte[] ToRgba(byte[] rows)
    {
        // The caller gets its own array back here, not a copy.
        if (header is { Colour: PngColour.Rgba, Depth: 8 }) return rows;
        byte[] pixels = new byte[header.Width * header.Height * 4];
        if (header.Colour == PngColour.Palette)
        {
            LookUp(rows, MemoryMarshal.Cast<byte, uint>(pixels.AsSpan()));
            return pixels;
        }
        for (int y = 0, to = 0; y < header.Height; y++)
        {
            var row = rows.AsSpan(y * header.RowLength, header.RowLength);
            for (int x = 0; x < header.Width; x++, to += 4) Write(row, x, pixels.AsSpan(to, 4));
        }
        return pixels;
    }

    /// Most pictures of the game have a palette, and whoever loads an arena waits for them: each pixel is one look into a table.
    void LookUp(byte[] rows, Span<uint> pixels)
    {
        // Only whole entries count, 256 at most, so the table takes no more than 1024 bytes of
        // stack.
        Span<byte> table = stackalloc byte[Math.Min(palette.Length / 3, MostEntries) * 4];
        for (int entry = 0; entry < table.Length / 4; entry++)
        {
            palette.Slice(entry * 3, 3).CopyTo(table[(entry * 4)..]);
            // The opacity list may be shorter than the palette; entries beyond it are opaque.
            table[entry * 4 + 3] = entry < opacity.Length ? opacity[entry] : (byte)255;
        }
        // Four bytes are copied as one number; as both sides are cast alike, the byte order of the
        // machine doesn't matter.
        var colours = MemoryMarshal.Cast<byte, uint>(table);
        for (int y = 0; y < header.Height; y++)
        {
            var row = rows.AsSpan(y * header.RowLength, header.RowLength);
            var line = pixels.Slice(y * header.Width, header.Width);
            for (int x = 0; x < line.Length; x++)
            {
                int entry = header.Depth == 8 ? row[x] : Raw(row, x);
                line[x] = entry < colours.Length ? colours[entry] : throw new InvalidDataException("The PNG file names a colour that its palette lacks");
            }
        }
    }

    void Write(ReadOnlySpan<byte> row, int x, Span<byte> pixel)
    {
        int first = x * header.Channels;
        switch (header.Colour)
        {
            case PngColour.Rgb or PngColour.Rgba:
                for (int i = 0; i < 3; i++) pixel[i] = Value(row, first + i);
                pixel[3] = header.Colour == PngColour.Rgba ? Value(row, first + 3) : (byte)255;
                break;
            default:
                pixel[..3].Fill(Value(row, first));
                pixel[3] = header.Colour == PngColour.GreyAlpha ? Value(row, first + 1) : (byte)255;
                break;
        }
    }

    /// <summary>
    /// Of 16 bits the first byte is the higher one and is enough. Small depths are stretched to the
    /// full range: at depth 2 the value 2 becomes 2 * 255 / 3 = 170.
    /// </summary>
    byte Value(ReadOnlySpan<byte> row, int at) => header.Depth switch
    {
        8 => row[at],
        16 => row[at * 2],
        _ => (byte)(Raw(row, at) * 255 / ((1 << header.Depth) - 1)),
    };

    /// <summary>
    /// The first value lies in the highest bits of a byte. At depth 2, value 5 starts at bit 10:
    /// byte 1, shifted right by 8 - 2 - 2 = 4, masked with 3.
    /// </summary>
    int Raw(ReadOnlySpan<byte> row, int at)
    {
        int bit = at * header.Depth;
        return row[bit / 8] >> (8 - header.Depth - bit % 8) & ((1 << header.Depth) - 1);
    }
}
