using System.Text.Json;

namespace Ferrowind.Engine.Assets.Files;

/// Whatever a damaged file does to its reader, others need to know only few exceptions.
internal static class Damaged
{
    public static T Guard<T>(string file, Func<string, T> read)
    {
        try { return read(file); }
        catch (Exception e) when (!IsExpected(e)) { throw new InvalidDataException($"{Path.GetFileName(file)} can't be read: {e.Message}", e); }
    }

    public static bool IsExpected(Exception e) => e is IOException or InvalidDataException or JsonException or UnauthorizedAccessException;
}
