/*
 * Reads and writes records as JSON, from files or text, with one set of options for both
 * directions. The options carry the converters for vectors and colours and a hook that refuses
 * null in lists. Read goes through Damaged.Guard, while Parse lets its exceptions go straight to
 * the caller.
 */
using System.Collections;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Ferrowind.Engine.Assets.Files;

/// Plain records as JSON: members by their exact names, enums by name, vectors and colours as arrays.
internal static class RecordFile
{
    /// <summary>
    /// Shared because the serializer keeps what it learns about types in the options; they can't be
    /// changed after their first use.
    /// </summary>
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        RespectNullableAnnotations = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { RefuseEmptyRows } },
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        Converters =
        {
            new JsonStringEnumConverter(),
            new NumbersConverter<Vector2>(2, n => new(n[0], n[1]), v => [v.X, v.Y]),
            new NumbersConverter<Vector3>(3, n => new(n[0], n[1], n[2]), v => [v.X, v.Y, v.Z]),
            new NumbersConverter<Vector4>(4, n => new(n[0], n[1], n[2], n[3]), v => [v.X, v.Y, v.Z, v.W]),
            new ColourConverter(),
        },
    };

    /// <summary>
    /// The result is null if the file holds just a JSON null.
    /// </summary>
    public static object? Read(string file, Type type) => Damaged.Guard(file, each =>
    {
        using var stream = File.OpenRead(each);
        return JsonSerializer.Deserialize(stream, type, options);
    });

    /// <summary>
    /// The text goes to a second file beside the target, which then replaces it. If serializing or
    /// writing fails, the old file is still whole; a leftover is overwritten next time.
    /// </summary>
    public static void Write(string file, object record)
    {
        string temporary = file + ".new";
        File.WriteAllText(temporary, JsonSerializer.Serialize(record, options));
        File.Move(temporary, file, overwrite: true);
    }

    public static object? Parse(string text, Type type) => JsonSerializer.Deserialize(text, type, options);

    /// Nobody who walks through a list expects holes in it.
    static void RefuseEmptyRows(JsonTypeInfo info)
    {
        // The nullable annotations that the options respect don't reach the elements of lists, so
        // this does. Lists of value types are left out.
        if (info.Kind != JsonTypeInfoKind.Enumerable || info.ElementType!.IsValueType) return;
        info.OnDeserialized = rows =>
        {
            foreach (object? row in (IEnumerable)rows)
                if (row == null) throw new JsonException("A list has an empty row");
        };
    }
}
