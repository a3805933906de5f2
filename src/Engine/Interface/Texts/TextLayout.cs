using System.Runtime.InteropServices;

namespace Ferrowind.Engine.Interface;

/// Breaks a text into lines and places its letters, in units of the virtual screen: the same in every window, and without one.
internal sealed class TextLayout
{
    readonly List<PlacedGlyph> glyphs = [];
    readonly Stack<TextStyle> outer = new();

    TextSetting setting;
    int lineStart, wordStart; // numbers of glyphs
    float pen, baseline;

    public ReadOnlySpan<PlacedGlyph> Glyphs => CollectionsMarshal.AsSpan(glyphs);

    /// Of the widest line.
    public float Width { get; private set; }

    /// From the top of the first line's capitals to the last baseline.
    public float Height => baseline;

    public int Lines { get; private set; }

    public void Arrange(in TextSetting wanted, FontLibrary fonts)
    {
        if (wanted == setting) return;
        setting = wanted;
        glyphs.Clear();
        outer.Clear();
        (lineStart, wordStart, pen, Width, Lines) = (0, 0, 0, 0, 0);
        baseline = fonts.Get(setting.Font).CapitalHeight * setting.Style.Size;

        var text = new Markup(FarLetters.Arrange(setting.Value), setting.Plain, setting.Style, outer);
        while (text.Read(out int character))
        {
            if (character == '\n') BreakAt(glyphs.Count, text.Style.Size);
            else if (character != '\r') Add(FontFor(fonts, text.Style.Bold, ref character), character, text.Style, text.Index);
        }
        EndLine(glyphs.Count);
    }

    /// Where a letter of the text begins, or the end of the text.
    public Vector2 PenAt(int index)
    {
        foreach (ref readonly var glyph in Glyphs)
            if (glyph.Index >= index) return new(glyph.X, glyph.Baseline);
        return glyphs.Count > 0 ? new(glyphs[^1].X + glyphs[^1].Advance + setting.Spacing, glyphs[^1].Baseline) : new(Indent(0), baseline);
    }

    /// Letters that a font lacks come from the usual one or those of far countries; what they lack too shows as a question mark.
    FontFile FontFor(FontLibrary fonts, bool bold, ref int character)
    {
        var font = fonts.Get(setting.Font, bold);
        if (font.Has(character)) return font;
        var usual = fonts.Get(FontLibrary.Usual, bold);
        if (usual.Has(character)) return usual;
        if (fonts.FindFar(character) is { } far) return far;
        character = character is '\t' or '\u00a0' ? ' ' : '?';
        return font;
    }

    void Add(FontFile font, int character, TextStyle style, int index)
    {
        if (glyphs.Count > lineStart && glyphs[^1] is var last && last.Font == font) pen += font.Kerning(last.Character, character) * style.Size;
        float width = font.Advance(character) * style.Size;
        float room = setting.EvenDigits && character is >= '0' and <= '9' ? font.Advance('0') * style.Size : width;
        if (setting.Wraps && pen + room > setting.Room && character != ' ' && glyphs.Count > lineStart)
            BreakAt(wordStart > lineStart ? wordStart : glyphs.Count, style.Size);
        float indent = (room - width) / 2;
        glyphs.Add(new(font, character, style, pen + indent, room - indent, 0, index));
        pen += room + setting.Spacing;
        if (character is ' ' or '-') wordStart = glyphs.Count;
    }

    /// Begins a new line with this glyph; those after it come along.
    void BreakAt(int glyph, float size)
    {
        EndLine(glyph);
        baseline += size * setting.LineHeight;
        var moved = CollectionsMarshal.AsSpan(glyphs)[glyph..];
        float shift = moved.Length > 0 ? moved[0].X : pen;
        foreach (ref var letter in moved) letter.X -= shift;
        pen -= shift;
        lineStart = wordStart = glyph;
    }

    void EndLine(int end)
    {
        var line = CollectionsMarshal.AsSpan(glyphs)[lineStart..end];
        int shown = line.Length;
        while (shown > 0 && line[shown - 1].Character == ' ') shown--;
        float width = shown == 0 ? 0 : line[shown - 1].X + line[shown - 1].Advance, indent = Indent(width);
        foreach (ref var letter in line)
        {
            letter.X += indent;
            letter.Baseline = baseline;
        }
        Width = Math.Max(Width, width);
        Lines++;
    }

    float Indent(float width) => setting.Align switch
    {
        TextAlign.Left => 0,
        TextAlign.Centre => (setting.Room - width) / 2,
        _ => setting.Room - width,
    };
}
