/*
 * Reads a colour from a JSON string or an array of numbers, and writes it as an array of four,
 * whichever form it was read from.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Ferrowind.Engine.Assets.Files;

/// [red, green, blue], with or without opacity, each 0 to 1; or "#rrggbb".
internal sealed class ColourConverter : JsonConverter<Colour>
{
    public override Colour Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType == JsonTokenType.String) return Colour.Parse(reader.GetString()!);
        // The count picks the constructor: [1, 0, 0] goes to the one without opacity, while two
        // numbers throw a JsonException, which Damaged.IsExpected accepts.
        return JsonSerializer.Deserialize<float[]>(ref reader, options) switch
        {
            [var r, var g, var b] => new(r, g, b),
            [var r, var g, var b, var a] => new(r, g, b, a),
            _ => throw new JsonException("A colour needs 3 or 4 numbers"),
        };
    }

    public override void Write(Utf8JsonWriter writer, Colour colour, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, new[] { colour.R, colour.G, colour.B, colour.A }, options);
}
