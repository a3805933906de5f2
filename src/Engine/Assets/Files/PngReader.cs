/*
 * Turns a whole PNG file into a Picture. Read checks the header, walks through the chunks and
 * gathers the packed data, palette and opacity; Unpack inflates the data and undoes the filter of
 * each row; PngColours brings the result to four bytes per pixel. Damaged content ends in
 * InvalidDataException.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace Ferrowind.Engine.Assets.Files;

/// Decodes PNG files of every colour type, without a window and on any thread.
internal static class PngReader
{
    /// No packed byte holds more.
    const long MostUnpacked = 1032;

    public static Picture Read(string file) => Read(File.ReadAllBytes(file));

    public static Picture Read(ReadOnlySpan<byte> file)
    {
        var header = PngHeader.Read(file);
        if (header.Interlaced) throw new InvalidDataException("Interlaced PNG files can't be read: save it without");

        // The packed data may be split over several chunks at any byte, so it is joined before
        // unpacking.
        using var packed = new MemoryStream(file.Length);
        ReadOnlySpan<byte> palette = [], opacity = [];
        // A chunk has at least 12 bytes: length, kind and checksum, 4 each.
        for (var rest = file[PngHeader.Signature.Length..]; rest.Length >= 12;)
        {
            int length = BinaryPrimitives.ReadInt32BigEndian(rest);
            // Comparing with what is left, rather than adding to the length, keeps a huge length
            // from overflowing.
            if (length < 0 || length > rest.Length - 12) throw new InvalidDataException("The PNG file ends too early");
            var kind = rest[4..8];
            var data = rest.Slice(8, length);
            if (kind.SequenceEqual("IDAT"u8)) packed.Write(data);
            else if (kind.SequenceEqual("PLTE"u8)) palette = data;
            else if (kind.SequenceEqual("tRNS"u8)) opacity = data;
            rest = rest[(length + 12)..];
        }

        packed.Position = 0;
        byte[] rows = Unpack(packed, header);
        return new(header.Width, header.Height, new PngColours(header, palette, opacity).ToRgba(rows));
    }

    static byte[] Unpack(Stream packed, PngHeader header)
    {
        // Below 8 bits per pixel the division gives 0, but filters work on whole bytes, so the
        // step is at least 1.
        int length = header.RowLength, step = Math.Max(1, header.Channels * header.Depth / 8);
        // Checked before the array is made, so that a tiny file can't ask for a huge one: 100
        // packed bytes allow 103200 at most. A file without packed data fails here, too.
        if ((long)length * header.Height > packed.Length * MostUnpacked) throw new InvalidDataException("The PNG file ends too early");
        byte[] rows = new byte[length * header.Height];
        // The first row has zeros above it.
        ReadOnlySpan<byte> above = new byte[length];
        using var stream = new ZLibStream(packed, CompressionMode.Decompress);
        try
        {
            for (int y = 0; y < header.Height; y++)
            {
                // At the end of the data this is -1, but then ReadExactly throws before the filter
                // is used.
                int filter = stream.ReadByte();
                var row = rows.AsSpan(y * length, length);
                stream.ReadExactly(row);
                PngFilter.Undo(filter, row, above, step);
                // The row is restored by now, as the next one needs it.
                above = row;
            }
        }
        catch (EndOfStreamException)
        {
            throw new InvalidDataException("The PNG file ends too early");
        }
        return rows;
    }
}
