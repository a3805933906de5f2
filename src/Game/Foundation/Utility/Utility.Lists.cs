namespace Ferrowind;

public static partial class Utility
{
    /// The member of that name, whatever its case, or of that number; anything else throws.
    public static T ToEnum<T>(string text) where T : struct, Enum => Enum.Parse<T>(text, ignoreCase: true);

    public static string ToSeparatedList<T>(IEnumerable<T>? list, string separator) => list == null ? "" : string.Join(separator, list);
    public static string ToCommaSeparateList<T>(IEnumerable<T>? list) => ToSeparatedList(list, ",");
}
