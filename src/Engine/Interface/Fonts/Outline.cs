using System.Buffers.Binary;

namespace Ferrowind.Engine.Interface;

/// The closed curves of one character: points on the curve, and between them points that bend it.
internal sealed class Outline
{
    [Flags]
    enum Kind : byte { OnCurve = 1, ShortX = 2, ShortY = 4, Repeated = 8, SameOrPositiveX = 16, SameOrPositiveY = 32 }

    public readonly record struct Point(Vector2 Place, bool IsOnCurve);

    public Outline(ReadOnlySpan<byte> data)
    {
        int curves = BinaryPrimitives.ReadInt16BigEndian(data);
        if (curves < 0) throw new InvalidDataException("composed characters are not supported: see content/sources/fonts.py");
        Ends = new int[curves];
        for (int i = 0; i < curves; i++) Ends[i] = BinaryPrimitives.ReadUInt16BigEndian(data[(10 + i * 2)..]) + 1;
        int at = 10 + curves * 2;
        at += 2 + BinaryPrimitives.ReadUInt16BigEndian(data[at..]); // hints

        var kinds = new Kind[curves == 0 ? 0 : Ends[^1]];
        for (int i = 0; i < kinds.Length; i++)
        {
            kinds[i] = (Kind)data[at++];
            if (!kinds[i].HasFlag(Kind.Repeated)) continue;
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
