/*
 * Finds the playing time of a WAV or Ogg file without decoding it. Read tells the two apart by
 * their first four bytes, whatever the file is called. OfWav walks through the chunks and divides
 * bytes by bytes per second; OfOgg looks only at both ends of the file and divides samples by
 * rate.
 */
using System.Buffers.Binary;

namespace Ferrowind.Engine.Assets.Files;

/// What the headers of a sound file tell: how many seconds it plays.
internal sealed record SoundHeader(float Length)
{
    /// <summary>
    /// 27 bytes, 255 for the sizes of segments and 255 * 255 of data; a tail this long is enough to
    /// hold the last page.
    /// </summary>
    const int LargestOggPage = 65307;

    public static SoundHeader Read(string file)
    {
        using var stream = File.OpenRead(file);
        Span<byte> kind = stackalloc byte[4];
        if (stream.ReadAtLeast(kind, 4, throwOnEndOfStream: false) < 4) throw new InvalidDataException("The sound file is empty");
        stream.Position = 0;
        if (kind.SequenceEqual("RIFF"u8)) return new(OfWav(stream));
        if (kind.SequenceEqual("OggS"u8)) return new(OfOgg(stream));
        throw new InvalidDataException("This is neither a WAV nor an Ogg file");
    }

    static float OfWav(Stream stream)
    {
        int bytesPerSecond = 0;
        Span<byte> head = stackalloc byte[8], format = stackalloc byte[12];
        // The first chunk follows 12 bytes of RIFF header.
        for (stream.Position = 12; stream.ReadAtLeast(head, 8, throwOnEndOfStream: false) == 8;)
        {
            uint length = BinaryPrimitives.ReadUInt32LittleEndian(head[4..]);
            // Chunks are padded to even lengths: after one of 5 bytes the next starts 6 further
            // on.
            long next = stream.Position + length + (length & 1);
            if (head.StartsWith("fmt "u8) && stream.ReadAtLeast(format, 12, throwOnEndOfStream: false) == 12)
            {
                bytesPerSecond = BinaryPrimitives.ReadInt32LittleEndian(format[8..]);
            }
            // The stated length may exceed what the file holds, so the smaller one counts: 176400
            // bytes at 88200 a second are 2 seconds. The format has to come first; data before it
            // is passed over.
            if (head.StartsWith("data"u8) && bytesPerSecond > 0) return Math.Min(length, stream.Length - stream.Position) / (float)bytesPerSecond;
            stream.Position = next;
        }
        throw new InvalidDataException("The WAV file holds no sound");
    }

    /// The first page tells the rate; the last one, how many samples there are up to its end.
    static float OfOgg(Stream stream)
    {
        byte[] page = new byte[LargestOggPage];
        var first = page.AsSpan(0, stream.ReadAtLeast(page, 64, throwOnEndOfStream: false));
        int name = first.IndexOf("\u0001vorbis"u8);
        // After the 7 bytes of the name come 4 of version and 1 of channels, then the rate. It
        // must be read now, as the same array takes the tail next.
        int rate = name < 0 || name + 16 > first.Length ? 0 : BinaryPrimitives.ReadInt32LittleEndian(first[(name + 12)..]);

        stream.Position = Math.Max(0, stream.Length - page.Length);
        var end = page.AsSpan(0, stream.ReadAtLeast(page, page.Length, throwOnEndOfStream: false));
        int last = end.LastIndexOf("OggS"u8);
        if (rate <= 0 || last < 0 || last + 14 > end.Length) throw new InvalidDataException("The Ogg file holds no sound");
        // The position in samples stands 6 bytes into the page. A page on which no packet ends has
        // -1 there, which counts as 0.
        return Math.Max(0, BinaryPrimitives.ReadInt64LittleEndian(end[(last + 6)..])) / (float)rate;
    }
}
