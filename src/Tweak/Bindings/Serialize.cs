/*
 * Writes a value as a kind byte and its content, and reads it back. Callers with a Vector3 use the
 * Ext methods, which wrap it as three floats on the way in and unwrap it on the way out;
 * everything else passes straight through.
 */
namespace Ostrikan.Common;

/// A value as bytes: one for its kind, then the value. What is read is always one of these kinds.
public static class Serialize
{
    /// <summary>
    /// These numbers stand in the texts that ForJson writes, so changing one makes existing texts
    /// unreadable or misread.
    /// </summary>
    const byte Text = 1, Flag = 2, Whole = 3, Number = 4, Vector = 5;

    public static byte[] ObjectToByteArray(object? value)
    {
        // Null becomes no bytes at all, while an empty text is still two: its kind and a length of
        // 0.
        if (value == null) return [];
        using var bytes = new MemoryStream();
        using var to = new BinaryWriter(bytes);
        switch (value)
        {
            case string text: to.Write(Text); to.Write(text); break;
            case bool flag: to.Write(Flag); to.Write(flag); break;
            // The int 5 becomes 3, 5, 0, 0, 0: the kind, then four bytes, lowest first.
            case int whole: to.Write(Whole); to.Write(whole); break;
            // Shares the kind of int, so the type is lost and the reader must know it. A value
            // beyond the range of int throws.
            case Enum name: to.Write(Whole); to.Write(Convert.ToInt32(name)); break;
            case float number: to.Write(Number); to.Write(number); break;
            // Only the three floats are written, not the wrapper's type; the reader always names
            // Vector3.
            case SerilizeWrapper { data: [var x, var y, var z] }: to.Write(Vector); to.Write(x); to.Write(y); to.Write(z); break;
            default: throw new NotSupportedException($"Type not supported {value.GetType()}");
        }
        return bytes.ToArray();
    }

    /// An enumeration comes back as its number.
    public static object? ByteArrayToObject(byte[]? bytes)
    {
        // Counterpart of the empty array for null. Bytes that end too early throw in the reader.
        if (bytes is not { Length: > 0 }) return null;
        using var from = new BinaryReader(new MemoryStream(bytes));
        return from.ReadByte() switch
        {
            Text => from.ReadString(),
            Flag => from.ReadBoolean(),
            Whole => from.ReadInt32(),
            Number => from.ReadSingle(),
            Vector => new SerilizeWrapper(typeof(Vector3), [from.ReadSingle(), from.ReadSingle(), from.ReadSingle()]),
            var kind => throw new InvalidDataException($"Unknown kind of value {kind}"),
        };
    }

    public static byte[] ExtObjectToByteArray(object? value) => ObjectToByteArray(value is Vector3 ? WrapSerialize(value) : value);
    public static object? ExtByteArrayToObject(byte[]? bytes) =>
        ByteArrayToObject(bytes) is var value && value is SerilizeWrapper wrapper ? DeWrapSerialize(wrapper) : value;

    public static SerilizeWrapper WrapSerialize(object? value) => value switch
    {
        null => throw Missing(),
        Vector3 vector => new(typeof(Vector3), [vector.X, vector.Y, vector.Z]),
        _ => throw Unknown(value.GetType()),
    };

    /// <summary>
    /// Needs exactly three numbers and the type Vector3; anything else throws.
    /// </summary>
    public static object DeWrapSerialize(SerilizeWrapper? wrapper) => wrapper switch
    {
        null => throw Missing(),
        { data: [var x, var y, var z] } when wrapper.t == typeof(Vector3) => new Vector3(x, y, z),
        _ => throw Unknown(wrapper.t),
    };

    static ArgumentNullException Missing() => new(null, "NULL Type not supported for seriliation");
    static NotSupportedException Unknown(Type type) => new($"Type not supported for seriliation {type}");
}
