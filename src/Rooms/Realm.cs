namespace Ferrowind.Rooms;

/// Region and version of a game. Strangers meet within one realm only; who knows a room's name comes from any region.
sealed record Realm(string Region, string Version)
{
    /// A room's name in the directory.
    public static string Key(string room) => Uri.EscapeDataString(room);
    public static string NameOf(string key) => Uri.UnescapeDataString(key);

    /// A random join takes any room of its kind.
    public string Kind(string lobby, int maximum, IEnumerable<KeyValuePair<string, object?>> shown)
    {
        var properties = shown.Where(p => p.Value != null).OrderBy(p => p.Key, StringComparer.Ordinal);
        return Join([Region, Version, lobby, $"{maximum}", .. properties.Select(p => $"{p.Key}={p.Value}")]);
    }

    static string Join(string[] parts) => string.Join(':', parts.Select(Uri.EscapeDataString));
}
