/*
 * Turns numbers into enum members, and sequences into joined text or new lists.
 */
namespace Ferrowind;

public static partial class Utility
{
    /// <summary>
    /// Only a number with a named member passes; an unnamed combination of flags throws too.
    /// </summary>
    public static T ToEnum<T>(int number) where T : struct, Enum =>
        Enum.GetName(typeof(T), number) is { } name ? Enum.Parse<T>(name) : throw new ArgumentException($"{typeof(T).Name} has no member {number}");

    public static string ToDashSeparateList<T>(IEnumerable<T>? list) => ToSeparatedList(list, "-");
    public static string ToColonSeparateList<T>(IEnumerable<T>? list) => ToSeparatedList(list, ":");
    public static List<T> GetListOfArray<T>(T[] array) => [.. array];
}
