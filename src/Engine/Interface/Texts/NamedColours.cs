using System.Globalization;

namespace Ferrowind.Engine.Interface;

/// The colours that texts may name.
static class NamedColours
{
    static readonly Dictionary<string, Colour> colours = new(StringComparer.OrdinalIgnoreCase)
    {
        ["white"] = Colour.Parse("#ffffff"),
        ["black"] = Colour.Parse("#000000"),
        ["red"] = Colour.Parse("#ff3b30"),
        ["green"] = Colour.Parse("#4cd137"),
        ["blue"] = Colour.Parse("#3b8cff"),
        ["yellow"] = Colour.Parse("#ffe14d"),
        ["orange"] = Colour.Parse("#ff9f1a"),
        ["cyan"] = Colour.Parse("#4de3ff"),
        ["magenta"] = Colour.Parse("#ff4dd2"),
        ["purple"] = Colour.Parse("#a259ff"),
        ["lime"] = Colour.Parse("#a6ff4d"),
        ["grey"] = Colour.Parse("#9aa5b5"),
        ["gray"] = Colour.Parse("#9aa5b5"),
    };

    static readonly Dictionary<string, Colour>.AlternateLookup<ReadOnlySpan<char>> byName = colours.GetAlternateLookup<ReadOnlySpan<char>>();

    /// A name or #rrggbb; null for anything else.
    public static Colour? Find(ReadOnlySpan<char> name)
    {
        if (byName.TryGetValue(name, out var colour)) return colour;
        bool isNumber = name.Length is 7 or 9 && name[0] == '#' && uint.TryParse(name[1..], NumberStyles.AllowHexSpecifier, null, out _);
        return isNumber ? Colour.Parse(name.ToString()) : null;
    }
}
