using System.Buffers.Binary;
using System.Text;

namespace Ferrowind.Engine.Network;

/// Packs values for the other games; small whole numbers take one byte.
public sealed class FrameWriter
{
    const int LongestText = short.MaxValue;

    byte[] bytes = new byte[256];
    int length;

    public ReadOnlySpan<byte> Written => bytes.AsSpan(0, length);

    /// Whether the others will take it: they drop messages with absurd numbers.
    internal bool IsSound { get; private set; } = true;

    public FrameWriter Clear()
    {
        (length, IsSound) = (0, true);
        return this;
    }

    public FrameWriter Write(byte value) => Packed(value);
    public FrameWriter Write(int value) => Packed((uint)value);

    public FrameWriter Write(bool value)
    {
        Take(1)[0] = value ? (byte)1 : (byte)0;
        return this;
    }

    public FrameWriter Write(float value)
    {
        IsSound &= MathF.Abs(value) <= FrameReader.LargestNumber;
        BinaryPrimitives.WriteSingleLittleEndian(Take(4), value);
        return this;
    }

    public FrameWriter Write(Vector3 value) => Write(value.X).Write(value.Y).Write(value.Z);
    public FrameWriter Write(Quaternion value) => Write(value.X).Write(value.Y).Write(value.Z).Write(value.W);
    public FrameWriter Write(Colour value) => Write(value.R).Write(value.G).Write(value.B).Write(value.A);

    public FrameWriter Write(string? value)
    {
        int size = Encoding.UTF8.GetByteCount(value ?? "");
        if (size > LongestText) throw new ArgumentException($"A text of {size} bytes is too long for a message");
        Short((ushort)size);
        Encoding.UTF8.GetBytes(value ?? "", Take(size));
        return this;
    }

    /// Any value that an operation may take.
    public FrameWriter Write(object? value) => value switch
    {
        int number => Write(number),
        byte number => Write(number),
        bool flag => Write(flag),
        float number => Write(number),
        Vector3 place => Write(place),
        Quaternion rotation => Write(rotation),
        Colour colour => Write(colour),
        string or null => Write((string?)value),
        _ => throw new ArgumentException($"{value.GetType().Name} doesn't travel"),
    };

    internal FrameWriter Packed(uint value)
    {
        if (value <= 240) Take(1)[0] = (byte)value;
        else if (value <= 2287) Put((byte)((value - 240) / 256 + 241), (byte)(value - 240));
        else if (value <= 67823) Put(249, (byte)((value - 2288) / 256), (byte)(value - 2288));
        else if (value <= 0xFFFFFF) Put(250, (byte)value, (byte)(value >> 8), (byte)(value >> 16));
        else Put(251, (byte)value, (byte)(value >> 8), (byte)(value >> 16), (byte)(value >> 24));
        return this;
    }

    internal FrameWriter Short(ushort value)
    {
        BinaryPrimitives.WriteUInt16LittleEndian(Take(2), value);
        return this;
    }

    internal FrameWriter Raw(ReadOnlySpan<byte> value)
    {
        value.CopyTo(Take(value.Length));
        return this;
    }

    /// Starts a message of the local network; End fills in its length.
    internal FrameWriter Begin(FrameKind kind) => Clear().Short(0).Short((ushort)kind);

    internal ReadOnlySpan<byte> End()
    {
        BinaryPrimitives.WriteUInt16LittleEndian(bytes, checked((ushort)(length - 4)));
        return Written;
    }

    void Put(params ReadOnlySpan<byte> value) => Raw(value);

    Span<byte> Take(int count)
    {
        if (length + count > bytes.Length) Array.Resize(ref bytes, Math.Max(bytes.Length * 2, length + count));
        length += count;
        return bytes.AsSpan(length - count, count);
    }
}
