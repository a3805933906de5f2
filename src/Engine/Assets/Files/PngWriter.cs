/*
 * Writes a picture as a PNG file with 8 bits per channel and opacity. ToBytes puts the signature
 * and three chunks in a row; Pack makes the data of the middle one, storing each row as its
 * difference to the one above. WriteChunk frames the data with length and checksum, for which a
 * table is made once.
 */
using System.Buffers.Binary;
using System.IO.Compression;

namespace Ferrowind.Engine.Assets.Files;

internal static class PngWriter
{
    static readonly uint[] checksums = MakeChecksums();

    public static void Write(string file, Picture picture) => File.WriteAllBytes(file, ToBytes(picture));

    public static byte[] ToBytes(Picture picture)
    {
        using var png = new MemoryStream();
        png.Write(PngHeader.Signature);
        Span<byte> header = stackalloc byte[13];
        BinaryPrimitives.WriteInt32BigEndian(header, picture.Width);
        BinaryPrimitives.WriteInt32BigEndian(header[4..], picture.Height);
        // The three bytes after depth and colour stay zero: the standard compression and
        // filtering, not interlaced.
        header[8] = 8;
        header[9] = (byte)PngColour.Rgba;
        WriteChunk(png, "IHDR"u8, header);
        WriteChunk(png, "IDAT"u8, Pack(picture));
        WriteChunk(png, "IEND"u8, []);
        return png.ToArray();
    }

    static ReadOnlySpan<byte> Pack(Picture picture)
    {
        int length = picture.Width * 4;
        using var packed = new MemoryStream();
        // The inner stream must be closed before the result is taken, as that writes its last
        // bytes; leaveOpen keeps the memory stream usable.
        using (var stream = new ZLibStream(packed, CompressionLevel.Fastest, leaveOpen: true))
        {
            byte[] row = new byte[length];
            for (int y = 0; y < picture.Height; y++)
            {
                int at = y * length;
                // The difference wraps around: 10 below 250 is stored as 16, and 250 + 16 gives 10
                // again. The first row is stored unchanged, as readers assume zeros above it.
                for (int i = 0; i < length; i++) row[i] = (byte)(picture.Pixels[at + i] - (y == 0 ? 0 : picture.Pixels[at + i - length]));
                stream.WriteByte(PngFilter.Above);
                stream.Write(row);
            }
        }
        // The buffer may be longer than what was written, hence the cut.
        return packed.GetBuffer().AsSpan(0, (int)packed.Length);
    }

    static void WriteChunk(MemoryStream png, ReadOnlySpan<byte> kind, ReadOnlySpan<byte> data)
    {
        Span<byte> number = stackalloc byte[4];
        BinaryPrimitives.WriteInt32BigEndian(number, data.Length);
        png.Write(number);
        png.Write(kind);
        png.Write(data);
        // The checksum covers kind and data but not the length. The sum runs on from one to the
        // other and is inverted only at the end.
        BinaryPrimitives.WriteUInt32BigEndian(number, ~Checksum(Checksum(uint.MaxValue, kind), data));
        png.Write(number);
    }

    static uint Checksum(uint sum, ReadOnlySpan<byte> data)
    {
        // The shift binds stronger than the last ^.
        foreach (byte value in data) sum = checksums[(byte)(sum ^ value)] ^ sum >> 8;
        return sum;
    }

    static uint[] MakeChecksums()
    {
        uint[] table = new uint[256];
        for (uint i = 0; i < table.Length; i++)
        {
            uint sum = i;
            // Eight steps, lowest bit first. Entry 128 is shifted down to 1 in seven steps, and
            // the eighth makes it 0xedb88320.
            for (int bit = 0; bit < 8; bit++) sum = (sum & 1) != 0 ? 0xedb88320 ^ sum >> 1 : sum >> 1;
            table[i] = sum;
        }
        return table;
    }
}
