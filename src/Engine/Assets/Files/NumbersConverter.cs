/*
 * Stores a value as a JSON array of exactly count floats; make builds the value from the array and
 * take gives the array back.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Ferrowind.Engine.Assets.Files;

/// A value that is written as an array of numbers.
internal sealed class NumbersConverter<T>(int count, Func<float[], T> make, Func<T, float[]> take) : JsonConverter<T>
{
    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        float[]? numbers = JsonSerializer.Deserialize<float[]>(ref reader, options);
        // A JSON null gives a null array, which equals no count and is refused like a wrong
        // length.
        return numbers?.Length == count ? make(numbers) : throw new JsonException($"{type.Name} needs {count} numbers");
    }

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => JsonSerializer.Serialize(writer, take(value), options);
}
