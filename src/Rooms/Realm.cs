namespace Ferrowind.Rooms;

/// Region and version of a game. Only games of one realm meet.
sealed record Realm(string Region, string Version)
{
    /// A room's name in the directory.
    public string Key(string room) => Join([Region, Version, room]);

    public static string NameOf(string key) => Uri.UnescapeDataString(key[(key.LastIndexOf(':') + 1)..]);

    /// A random join takes any room of its kind.
    public string Kind(string lobby, int maximum, IEnumerable<KeyValuePair<string, object?>> shown)
    {
        var properties = shown.Where(p => p.Value != null).OrderBy(p => p.Key, StringComparer.Ordinal);
        return Join([Region, Version, lobby, $"{maximum}", .. properties.Select(p => $"{p.Key}={p.Value}")]);
    }

    static string Join(string[] parts) => string.Join(':', parts.Select(Uri.EscapeDataString));
}
