using System.Security.Cryptography;
using System.Text;

namespace Ferrowind.Engine.Storage;

/// Named values as lines of plain text. Each line has a checksum of its own, so that damage stays with the value that it hit.
sealed class Entries
{
    const string Header = "Ferrowind data 1", Footer = "end after";

    /// Stands for a value that was lost for good; no true one is a single word of letters.
    const string Lost = "lost";

    readonly Dictionary<(string Place, string Key), string> all = [];

    /// Nothing is missing, whatever single values may have suffered.
    public bool IsWhole { get; private init; }

    public bool IsSound { get; private init; }

    /// Grows with each version that is written, whatever the clock says.
    public long Number { get; set; }

    public bool HasLosses => all.ContainsValue(Lost);
    public IEnumerable<(string Place, string Key, string Value)> Values =>
        all.Where(entry => entry.Value != Lost).Select(entry => (entry.Key.Place, entry.Key.Key, entry.Value));

    public static Entries Parse(string text)
    {
        var lines = text.Split('\n');
        var entries = new Dictionary<(string, string), string>();
        bool isDamaged = false;
        foreach (var line in lines.Skip(1))
        {
            var words = line.Split(' ');
            if (words.Length < 4 || line.StartsWith(Footer, StringComparison.Ordinal)) continue;
            var name = (words[0], Uri.UnescapeDataString(words[1]));
            string value = string.Join(' ', words[2..^1]);
            if (words[^1] == Sum(name, value)) entries[name] = value;
            else
            {
                isDamaged = true;
                entries.TryAdd(name, Lost);
            }
        }
        int expected = lines.Length - 3; // without header, footer and the empty rest
        long number = 0;
        bool isWhole = lines is [Header, .., var last, ""] && entries.Count == expected
            && (last == $"{Footer} {expected}" || IsNumbered(last, expected, out number));
        return new(entries) { IsWhole = isWhole, IsSound = isWhole && !isDamaged, Number = number };
    }

    public Entries()
    {
    }

    Entries(Dictionary<(string, string), string> all) => this.all = all;

    /// Newest first. Rather all as it was before the last change than values of two versions side by side: they belong together.
    /// Only when no version is sound, each value comes from the newest one that has it whole.
    public static Entries Best(IReadOnlyList<Entries> versions)
    {
        if (versions.FirstOrDefault(version => version.IsSound) is { } sound) return sound;
        var best = new Entries();
        foreach (var (name, value) in versions.SelectMany(version => version.all))
            if (best.all.GetValueOrDefault(name, Lost) == Lost) best.all[name] = value;
        return best;
    }

    public override string ToString()
    {
        var text = new StringBuilder(Header).Append('\n');
        foreach (var (name, value) in all) text.Append($"{Line(name, value)} {Sum(name, value)}\n");
        return text.Append(End(all.Count, Number)).Append('\n').ToString();
    }

    public bool Has(string place, string key) => all.ContainsKey((place, key));

    /// Null when there is none or it was lost. A lost one stays until it is set or removed.
    public string? Get(string place, string key) => all.TryGetValue((place, key), out string? value) && value != Lost ? value : null;

    public void Set(string place, string key, string value) => all[(place, key)] = value;
    public void Lose(string place, string key) => all[(place, key)] = Lost;
    public bool Remove(string place, string key) => all.Remove((place, key));

    static string End(int count, long number) => $"{Footer} {count} {number} {Sum((Footer, $"{count}"), $"{number}")}";

    static bool IsNumbered(string last, int count, out long number) =>
        long.TryParse(last.Split(' ').ElementAtOrDefault(3), out number) && last == End(count, number);

    static string Line((string Place, string Key) name, string value) => $"{name.Place} {Uri.EscapeDataString(name.Key)} {value}";
    static string Sum((string, string) name, string value) =>
        Convert.ToHexStringLower(SHA256.HashData(Encoding.Latin1.GetBytes(Line(name, value))).AsSpan(0, 4));
}
