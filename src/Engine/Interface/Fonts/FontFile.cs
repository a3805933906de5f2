using System.Buffers.Binary;
using System.Text;

namespace Ferrowind.Engine.Interface;

/// A TrueType font as it lies in its file: which characters it has, how far each moves the pen, and their outlines. Never changes, so all worlds share it.
internal sealed class FontFile
{
    const int WindowsUnicode = 3, UnicodePlanes = 0; // kinds of character tables that we read
    const int Characters = 0x10000, Thousands = 2000;

    readonly byte[] data;
    readonly Dictionary<string, int> tables = [];
    readonly ushort[] glyphs = new ushort[Characters]; // 0: it has none
    readonly Dictionary<int, int> kerning = [];
    readonly int widths, longWidths, outlines;
    readonly bool hasLongPlaces;

    /// Stands in where there is no font at all: it has room for text, but no characters.
    public static readonly FontFile Empty = new();

    FontFile() => (data, UnitsPerEm, CapitalHeight, longWidths) = ([1, 0], 512, 0.7f, 1);

    FontFile(byte[] data)
    {
        this.data = data;
        for (int i = 0, entry = 12; i < U16(4); i++, entry += 16) tables[Encoding.ASCII.GetString(data, entry, 4)] = I32(entry + 8);
        int head = tables["head"];
        UnitsPerEm = U16(head + 18);
        hasLongPlaces = U16(head + 50) != 0;
        longWidths = U16(tables["hhea"] + 34);
        widths = tables["hmtx"];
        outlines = tables["glyf"];
        ReadCharacters(tables["cmap"]);
        if (tables.TryGetValue("kern", out int kern)) ReadKerning(kern);
        CapitalHeight = tables.TryGetValue("OS/2", out int style) && U16(style) >= 2 ? (float)U16(style + 88) / UnitsPerEm : 0.7f;
    }

    public int UnitsPerEm { get; }

    /// Of a size of 1, like all that follows.
    public float CapitalHeight { get; }

    public static FontFile Read(string file)
    {
        try
        {
            return new(File.ReadAllBytes(file));
        }
        catch (Exception e) when (e is ArgumentException or IndexOutOfRangeException or KeyNotFoundException)
        {
            throw new InvalidDataException("no TrueType font", e);
        }
    }

    /// Of so many signs only a few are ever seen together.
    public bool HasThousands { get; private set; }

    public bool Has(int character) => GlyphOf(character) != 0;

    public float Advance(int character) =>
        (float)U16(widths + Math.Min(GlyphOf(character), longWidths - 1) * 4) / UnitsPerEm;

    /// How much closer (negative) or farther the second character stands after the first.
    public float Kerning(int first, int second) =>
        kerning.Count > 0 && kerning.TryGetValue(GlyphOf(first) << 16 | GlyphOf(second), out int value)
            ? (float)value / UnitsPerEm
            : 0;

    /// Closed curves in the font's units, y up; null for blanks.
    public Outline? Outline(int character) => Draw(GlyphOf(character));

    int GlyphOf(int character) => character < Characters ? glyphs[character] : 0;

    Outline? Draw(int glyph)
    {
        int places = tables["loca"];
        int from = hasLongPlaces ? I32(places + glyph * 4) : U16(places + glyph * 2) * 2;
        int to = hasLongPlaces ? I32(places + glyph * 4 + 4) : U16(places + glyph * 2 + 2) * 2;
        return from == to ? null : Interface.Outline.Read(data.AsSpan(outlines + from, to - from), Draw);
    }

    int U16(int at) => BinaryPrimitives.ReadUInt16BigEndian(data.AsSpan(at));
    int I16(int at) => BinaryPrimitives.ReadInt16BigEndian(data.AsSpan(at));
    int I32(int at) => BinaryPrimitives.ReadInt32BigEndian(data.AsSpan(at));

    void ReadCharacters(int table)
    {
        for (int i = 0, entry = table + 4; i < U16(table + 2); i++, entry += 8)
        {
            int part = table + I32(entry + 4);
            if (U16(entry) is not (WindowsUnicode or UnicodePlanes) || U16(part) != 4) continue;
            ReadRanges(part);
            return;
        }
    }

    /// Ranges of characters: their glyphs follow each other or are listed.
    void ReadRanges(int table)
    {
        int twice = U16(table + 6), ends = table + 14, starts = ends + twice + 2, shifts = starts + twice, lists = shifts + twice;
        for (int range = 0; range < twice; range += 2)
        {
            int list = U16(lists + range), start = U16(starts + range);
            for (int c = start; c <= U16(ends + range) && c != 0xffff; c++)
            {
                int glyph = list == 0 ? c : U16(lists + range + list + (c - start) * 2);
                if (list == 0 || glyph != 0) glyph = glyph + U16(shifts + range) & 0xffff;
                glyphs[c] = (ushort)glyph;
            }
        }
        HasThousands = glyphs.Count(glyph => glyph != 0) > Thousands;
    }

    void ReadKerning(int table)
    {
        const int header = 4 + 14;
        for (int i = 0, pair = table + header; i < U16(table + 10); i++, pair += 6) kerning[I32(pair)] = I16(pair + 4);
    }
}
