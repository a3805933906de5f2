using System.Buffers.Binary;
using System.Text;

namespace Ferrowind.Engine.Network;

/// Reads what another game sent. Nothing in it is trusted: a false length or an absurd number ends the reading.
public ref struct FrameReader(ReadOnlySpan<byte> data)
{
    // One place far outside of every arena would halt the physics of all games.
    internal const float LargestNumber = 10_000;

    static readonly UTF8Encoding strict = new(false, true);

    ReadOnlySpan<byte> rest = data;

    public readonly int Left => rest.Length;

    public int Int() => (int)Packed();
    public byte Byte() => Packed() is var value and <= byte.MaxValue ? (byte)value : throw new BadFrameException("number too large");

    public bool Bool() => Take(1)[0] switch
    {
        0 => false,
        1 => true,
        _ => throw new BadFrameException("neither true nor false"),
    };

    public float Float()
    {
        float value = BinaryPrimitives.ReadSingleLittleEndian(Take(4));
        return MathF.Abs(value) <= LargestNumber ? value : throw new BadFrameException("absurd number");
    }

    public Vector3 Vector() => new(Float(), Float(), Float());

    public Quaternion Rotation()
    {
        var rotation = new Quaternion(Float(), Float(), Float(), Float());
        return rotation.LengthSquared() is > 0.9f and < 1.1f ? rotation : throw new BadFrameException("not a rotation");
    }

    public Colour Colour() => new(Float(), Float(), Float(), Float());

    public string Text()
    {
        try { return strict.GetString(Take(Short())); }
        catch (DecoderFallbackException) { throw new BadFrameException("broken text"); }
    }

    /// The head of a message on the local network.
    internal FrameKind Kind() => Short() == rest.Length - sizeof(ushort) ? (FrameKind)Short() : throw new BadFrameException("false length");

    internal object Value(Type type) =>
        type == typeof(int) ? Int() :
        type == typeof(byte) ? Byte() :
        type == typeof(bool) ? Bool() :
        type == typeof(float) ? Float() :
        type == typeof(Vector3) ? Vector() :
        type == typeof(Quaternion) ? Rotation() :
        type == typeof(Colour) ? Colour() :
        type == typeof(string) ? Text() :
        throw new ArgumentException($"{type.Name} doesn't travel");

    /// The arguments of an operation, to the last byte.
    internal object?[] Values(Type[] types)
    {
        var values = new object?[types.Length];
        for (int i = 0; i < values.Length; i++) values[i] = Value(types[i]);
        End();
        return values;
    }

    internal readonly void End()
    {
        if (rest.Length != 0) throw new BadFrameException("bytes left over");
    }

    internal ushort Short() => BinaryPrimitives.ReadUInt16LittleEndian(Take(2));

    internal uint Packed()
    {
        byte first = Take(1)[0];
        if (first <= 240) return first;
        if (first <= 248) return 240u + 256u * (first - 241u) + Take(1)[0];
        var more = Take(first switch { 249 => 2, 250 => 3, 251 => 4, _ => throw new BadFrameException("unknown packing") });
        return first switch
        {
            249 => 2288u + 256u * more[0] + more[1],
            250 => (uint)(more[0] | more[1] << 8 | more[2] << 16),
            _ => BinaryPrimitives.ReadUInt32LittleEndian(more),
        };
    }

    internal ReadOnlySpan<byte> Take(int count)
    {
        if (count > rest.Length) throw new BadFrameException("too short");
        var taken = rest[..count];
        rest = rest[count..];
        return taken;
    }
}
