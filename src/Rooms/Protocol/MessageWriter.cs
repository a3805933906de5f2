using System.Buffers.Binary;
using System.Text;

namespace Ferrowind.Rooms;

/// Writes one message after the other into the same bytes. What doesn't fit a field is the caller's fault: an ArgumentException.
public sealed class MessageWriter
{
    byte[] bytes = new byte[1024];
    int length;

    public ReadOnlySpan<byte> Message => bytes.AsSpan(0, length);

    public MessageWriter Begin(Request request) => Begin((byte)request);
    public MessageWriter Begin(Reply reply) => Begin((byte)reply);

    MessageWriter Begin(byte what)
    {
        length = 0;
        return Byte(what);
    }

    public MessageWriter Byte(int value)
    {
        More(1)[0] = checked((byte)value);
        return this;
    }

    public MessageWriter Bool(bool value) => Byte(value ? 1 : 0);

    public MessageWriter Short(int value)
    {
        BinaryPrimitives.WriteUInt16LittleEndian(More(2), checked((ushort)value));
        return this;
    }

    public MessageWriter Int(int value)
    {
        BinaryPrimitives.WriteInt32LittleEndian(More(4), value);
        return this;
    }

    public MessageWriter Bytes(ReadOnlySpan<byte> value)
    {
        value.CopyTo(More(value.Length));
        return this;
    }

    public MessageWriter Text(string value, int most)
    {
        Byte(Size(value, most));
        Encoding.UTF8.GetBytes(value, More(Encoding.UTF8.GetByteCount(value)));
        return this;
    }

    public MessageWriter Properties(Properties properties)
    {
        if (properties.Count > Limits.Properties) throw new ArgumentException("Too many properties");
        Byte(properties.Count);
        foreach (var (name, value) in properties) Text(name, Limits.PropertyName).Value(value);
        return this;
    }

    void Value(object? value)
    {
        switch (value)
        {
            case null: Byte((byte)ValueKind.Nothing); break;
            case bool yes: Byte((byte)(yes ? ValueKind.True : ValueKind.False)); break;
            case int number: Byte((byte)ValueKind.Int).Int(number); break;
            case string text:
                Byte((byte)ValueKind.Text).Short(Size(text, Limits.PropertyText));
                Encoding.UTF8.GetBytes(text, More(Encoding.UTF8.GetByteCount(text)));
                break;
            default: throw new ArgumentException($"A property can't be a {value.GetType().Name}");
        }
    }

    static int Size(string text, int most)
    {
        int size = Encoding.UTF8.GetByteCount(text);
        return size <= most ? size : throw new ArgumentException($"Longer than {most} bytes: {text}");
    }

    Span<byte> More(int count)
    {
        if (length + count > bytes.Length) Array.Resize(ref bytes, Math.Max(bytes.Length * 2, length + count));
        length += count;
        return bytes.AsSpan(length - count, count);
    }
}
