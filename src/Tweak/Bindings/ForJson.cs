/*
 * Turns a value into JSON text and back, with Serialize making the bytes and GetData fitting the
 * result to the wanted type.
 */
using System.Text.Json;

namespace Ostrikan.Common;

/// How a value stands in a binding: a text that holds its bytes.
public sealed class ForJson
{
    public int[] data { get; init; } = [];

    public ForJson()
    {
    }

    public ForJson(object? value) => data = [.. Serialize.ExtObjectToByteArray(value).Select(each => (int)each)];

    public static ForJson Parse(string text) => JsonSerializer.Deserialize<ForJson>(text) ?? new();

    public object? GetData(Type type)
    {
        // A number outside 0 to 255 throws. Enumerations come back as int, so 2 becomes the member
        // with value 2.
        object? value = Serialize.ExtByteArrayToObject([.. data.Select(each => checked((byte)each))]);
        return value == null || value.GetType() == type ? value : type.IsEnum ? Enum.ToObject(type, value) : Convert.ChangeType(value, type);
    }

    public override string ToString() => JsonSerializer.Serialize(this);
}
