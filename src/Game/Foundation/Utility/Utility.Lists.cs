namespace Ferrowind;

public static partial class Utility
{
    /// The member of that name, whatever its case, or of that number; anything else throws.
    public static T ToEnum<T>(string text) where T : struct, Enum => Enum.Parse<T>(text, ignoreCase: true);

    public static T ToEnum<T>(int number) where T : struct, Enum =>
        Enum.GetName(typeof(T), number) is { } name ? Enum.Parse<T>(name) : throw new ArgumentException($"{typeof(T).Name} has no member {number}");

    public static string ToSeparatedList<T>(IEnumerable<T>? list, string separator) => list == null ? "" : string.Join(separator, list);
    public static string ToCommaSeparateList<T>(IEnumerable<T>? list) => ToSeparatedList(list, ",");
    public static string ToDashSeparateList<T>(IEnumerable<T>? list) => ToSeparatedList(list, "-");
    public static string ToColonSeparateList<T>(IEnumerable<T>? list) => ToSeparatedList(list, ":");
    public static List<T> GetListOfArray<T>(T[] array) => [.. array];
}
