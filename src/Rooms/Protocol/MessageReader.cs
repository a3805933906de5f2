using System.Buffers.Binary;
using System.Text;

namespace Ferrowind.Rooms;

/// Reads what a stranger sent: each length, count and kind is checked before it is used. Anything unexpected is a BadMessageException.
public ref struct MessageReader(ReadOnlySpan<byte> message)
{
    static readonly UTF8Encoding Strict = new(false, throwOnInvalidBytes: true);

    ReadOnlySpan<byte> left = message;

    public byte Byte() => Bytes(1)[0];
    public ushort Short() => BinaryPrimitives.ReadUInt16LittleEndian(Bytes(2));
    public int Int() => BinaryPrimitives.ReadInt32LittleEndian(Bytes(4));

    public bool Bool() => Byte() switch
    {
        0 => false,
        1 => true,
        _ => throw new BadMessageException("neither yes nor no"),
    };

    public RoomFlags RoomFlags() => (RoomFlags)Count(3);

    /// A length or count of at most so many.
    public int Count(int most) => Checked(Byte(), most);

    public string Text(int most) => Decoded(Bytes(Count(most)));

    public ReadOnlySpan<byte> Bytes(int count)
    {
        if (count > left.Length) throw new BadMessageException("too short");
        var taken = left[..count];
        left = left[count..];
        return taken;
    }

    public ReadOnlySpan<byte> Rest(int most) => Bytes(Checked(left.Length, most));

    public Properties Properties()
    {
        var properties = new Properties();
        for (int count = Count(Limits.Properties); count > 0; count--)
            if (!properties.TryAdd(Text(Limits.PropertyName), Value())) throw new BadMessageException("a property twice");
        return properties;
    }

    public readonly void End()
    {
        if (!left.IsEmpty) throw new BadMessageException("too long");
    }

    object? Value() => (ValueKind)Byte() switch
    {
        ValueKind.Nothing => null,
        ValueKind.False => false,
        ValueKind.True => true,
        ValueKind.Int => Int(),
        ValueKind.Text => Decoded(Bytes(Checked(Short(), Limits.PropertyText))),
        _ => throw new BadMessageException("unknown kind of value"),
    };

    static int Checked(int count, int most) => count <= most ? count : throw new BadMessageException("too much");

    static string Decoded(ReadOnlySpan<byte> text)
    {
        try
        {
            return Strict.GetString(text);
        }
        catch (DecoderFallbackException)
        {
            throw new BadMessageException("no text");
        }
    }
}
