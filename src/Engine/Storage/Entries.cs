using System.Security.Cryptography;
using System.Text;

namespace Ferrowind.Engine.Storage;

/// Named values as lines of plain text. Each line has a checksum of its own, so that damage stays with the value that it hit.
sealed class Entries
{
    const string Header = "Ferrowind data 1", Footer = "end after";

    /// Only a damaged value keeps its sum, with which it doesn't agree.
    readonly Dictionary<(string Place, string Key), (string Value, string? Sum)> all = [];

    int expected;

    /// Nothing is missing, whatever single values may have suffered.
    public bool IsWhole { get; private init; }
    public bool IsSound => IsWhole && Count == expected && all.Values.All(entry => entry.Sum == null);
    public int Count => all.Count;

    public static Entries Parse(string text)
    {
        var lines = text.Split('\n');
        int expected = lines.Length - 3; // without header, footer and the empty rest
        var entries = new Entries { expected = expected, IsWhole = lines is [Header, .., var last, ""] && last == $"{Footer} {expected}" };
        foreach (var line in lines.Skip(1))
        {
            var words = line.Split(' ');
            if (words.Length < 4 || line.StartsWith(Footer, StringComparison.Ordinal)) continue;
            var name = (words[0], Uri.UnescapeDataString(words[1]));
            string value = string.Join(' ', words[2..^1]), sum = words[^1];
            if (sum == Sum(name, value)) entries.all[name] = (value, null);
            else entries.all.TryAdd(name, (value, sum));
        }
        return entries;
    }

    public override string ToString()
    {
        var text = new StringBuilder(Header).Append('\n');
        foreach (var (name, (value, sum)) in all) text.Append($"{Line(name, value)} {sum ?? Sum(name, value)}\n");
        return text.Append($"{Footer} {all.Count}\n").ToString();
    }

    public bool Has(string place, string key) => all.ContainsKey((place, key));
    /// Null when there is none or it is damaged. A damaged one stays until it is set or removed.
    public string? Get(string place, string key) => all.TryGetValue((place, key), out var entry) && entry.Sum == null ? entry.Value : null;
    public void Set(string place, string key, string value) => all[(place, key)] = (value, null);
    public bool Remove(string place, string key) => all.Remove((place, key));

    static string Line((string Place, string Key) name, string value) => $"{name.Place} {Uri.EscapeDataString(name.Key)} {value}";
    static string Sum((string, string) name, string value) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.Latin1.GetBytes(Line(name, value))).AsSpan(0, 4));
}
