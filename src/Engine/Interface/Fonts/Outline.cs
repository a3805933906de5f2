/*
 * Reads the outline of one character, stored as in TrueType fonts with big-endian numbers, into
 * points in font units and the ends of their curves. A negative count of curves at the start means
 * a character composed of others: the caller's function delivers these, and their points are moved
 * and joined. Otherwise the ends, the flags, all x and then all y follow one another, so each step
 * must leave the position exactly where the next begins.
 */
using System.Buffers.Binary;

namespace Ferrowind.Engine.Interface;

/// The closed curves of one character: points on the curve, and between them points that bend it.
internal sealed class Outline
{
    [Flags]
    enum Kind : byte { OnCurve = 1, ShortX = 2, ShortY = 4, Repeated = 8, SameOrPositiveX = 16, SameOrPositiveY = 32 }

    [Flags]
    enum Part { WideNumbers = 1, NumbersAreShift = 2, MoreFollow = 32, Turned = 8 | 64 | 128 }

    const int HeaderSize = 10;

    public readonly record struct Point(Vector2 Place, bool IsOnCurve);

    /// Many signs are composed of parts that others have, too.
    public static Outline Read(ReadOnlySpan<byte> data, Func<int, Outline?> part) =>
        BinaryPrimitives.ReadInt16BigEndian(data) < 0 ? new(data[HeaderSize..], part) : new(data);

    Outline(ReadOnlySpan<byte> parts, Func<int, Outline?> part)
    {
        var points = new List<Point>();
        var ends = new List<int>();
        for (var kind = Part.MoreFollow; kind.HasFlag(Part.MoreFollow);)
        {
            kind = (Part)BinaryPrimitives.ReadUInt16BigEndian(parts);
            if (!kind.HasFlag(Part.NumbersAreShift) || (kind & Part.Turned) != 0) throw new InvalidDataException("a part that is not just moved");
            var other = part(BinaryPrimitives.ReadUInt16BigEndian(parts[2..]));
            bool isWide = kind.HasFlag(Part.WideNumbers);
            Vector2 shift = isWide
                ? new(BinaryPrimitives.ReadInt16BigEndian(parts[4..]), BinaryPrimitives.ReadInt16BigEndian(parts[6..]))
                : new((sbyte)parts[4], (sbyte)parts[5]);
            // Moves on before the null check, so that after a part without an outline the next one
            // is still read from its right place.
            parts = parts[(isWide ? 8 : 6)..];
            if (other == null) continue;
            // Must come before the points are added, because points.Count is read here: with 12
            // points present, ends 4 and 9 become 16 and 21.
            ends.AddRange(other.Ends.Select(end => end + points.Count));
            points.AddRange(other.Points.Select(point => point with { Place = point.Place + shift }));
        }
        (Points, Ends) = ([.. points], [.. ends]);
    }

    Outline(ReadOnlySpan<byte> data)
    {
        int curves = BinaryPrimitives.ReadInt16BigEndian(data);
        Ends = new int[curves];
        // The data names the last point itself; one more makes it an exclusive end, and the last
        // end the count of all points.
        for (int i = 0; i < curves; i++) Ends[i] = BinaryPrimitives.ReadUInt16BigEndian(data[(HeaderSize + i * 2)..]) + 1;
        int at = HeaderSize + curves * 2;
        at += 2 + BinaryPrimitives.ReadUInt16BigEndian(data[at..]); // hints

        var kinds = new Kind[curves == 0 ? 0 : Ends[^1]];
        for (int i = 0; i < kinds.Length; i++)
        {
            kinds[i] = (Kind)data[at++];
            if (!kinds[i].HasFlag(Kind.Repeated)) continue;
            // The next byte tells how many further points share the flags: at i = 4 with 3 times,
            // 5 to 7 are filled and the outer loop goes on with 8.
            for (int times = data[at++]; times > 0; times--) kinds[i + 1] = kinds[i++];
        }
        Points = new Point[kinds.Length];
        int[] x = Read(data, ref at, kinds, Kind.ShortX, Kind.SameOrPositiveX), y = Read(data, ref at, kinds, Kind.ShortY, Kind.SameOrPositiveY);
        for (int i = 0; i < kinds.Length; i++) Points[i] = new(new(x[i], y[i]), kinds[i].HasFlag(Kind.OnCurve));
    }

    public Point[] Points { get; }

    /// For each curve the number of the point after its last one.
    public int[] Ends { get; }

    /// Each value is told as the way from the one before.
    static int[] Read(ReadOnlySpan<byte> data, ref int at, Kind[] kinds, Kind isShort, Kind isSameOrPositive)
    {
        int[] values = new int[kinds.Length];
        int value = 0;
        for (int i = 0; i < kinds.Length; i++)
        {
            bool flag = kinds[i].HasFlag(isSameOrPositive);
            // For a short step the flag is the sign of a single byte; for a long one it means no
            // step and no bytes. Steps of 10, -3 and none give 10, 7, 7.
            if (kinds[i].HasFlag(isShort)) value += flag ? data[at++] : -data[at++];
            else if (!flag)
            {
                value += BinaryPrimitives.ReadInt16BigEndian(data[at..]);
                at += 2;
            }
            values[i] = value;
        }
        return values;
    }
}
