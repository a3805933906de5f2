using System.Runtime.InteropServices;

namespace Ferrowind.Engine.Interface;

/// Breaks a text into lines and places its letters, in units of the virtual screen: the same in every window, and without one.
internal sealed class TextLayout
{
    readonly List<PlacedGlyph> glyphs = [];
    readonly Stack<TextStyle> outer = new();

    TextSetting setting;
    float baseline;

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
        Width = 0;
        Lines = 0;
        var regular = fonts.Get(setting.Font);
        baseline = regular.CapitalHeight * setting.Style.Size;

        var text = new Markup(setting.Value, setting.Plain, setting.Style, outer);
        int lineStart = 0, wordStart = 0;
        float pen = 0;
        while (text.Read(out int character))
        {
            if (character == '\r') continue;
            if (character == '\n')
            {
                EndLine(lineStart, glyphs.Count, text.Style.Size);
                lineStart = wordStart = glyphs.Count;
                pen = 0;
                continue;
            }
            var font = FontFor(fonts, text.Style.Bold, ref character);
            if (glyphs.Count > lineStart && glyphs[^1] is var last && last.Font == font) pen += font.Kerning(last.Character, character) * text.Style.Size;
            float advance = font.Advance(character) * text.Style.Size;
            if (setting.Wraps && pen + advance > setting.Room && character != ' ' && glyphs.Count > lineStart)
            {
                int breakAt = wordStart > lineStart ? wordStart : glyphs.Count;
                EndLine(lineStart, breakAt, text.Style.Size);
                pen -= breakAt < glyphs.Count ? glyphs[breakAt].X : pen;
                MoveToLineStart(breakAt);
                lineStart = wordStart = breakAt;
            }
            glyphs.Add(new(font, character, text.Style, pen, 0, text.Index));
            pen += advance + setting.Spacing;
            if (character is ' ' or '-') wordStart = glyphs.Count;
        }
        EndLine(lineStart, glyphs.Count, 0);
    }

    /// Where a letter of the text begins, or the end of the text.
    public Vector2 PenAt(int index)
    {
        foreach (ref readonly var glyph in Glyphs)
            if (glyph.Index >= index) return new(glyph.X, glyph.Baseline);
        if (glyphs.Count == 0) return new(setting.Align switch { TextAlign.Left => 0, TextAlign.Centre => setting.Room / 2, _ => setting.Room }, baseline);
        var last = glyphs[^1];
        return new(last.X + last.Font.Advance(last.Character) * last.Style.Size + setting.Spacing, last.Baseline);
    }

    /// Letters that a font lacks come from the usual one; what that lacks too shows as a question mark.
    FontFile FontFor(FontLibrary fonts, bool bold, ref int character)
    {
        var font = fonts.Get(setting.Font, bold);
        if (font.Has(character)) return font;
        var usual = fonts.Get(FontLibrary.Usual, bold);
        if (usual.Has(character)) return usual;
        character = character is '\t' or '\u00a0' ? ' ' : '?';
        return font;
    }

    void MoveToLineStart(int first)
    {
        var line = CollectionsMarshal.AsSpan(glyphs)[first..];
        float shift = line.Length > 0 ? line[0].X : 0;
        foreach (ref var glyph in line) glyph.X -= shift;
    }

    void EndLine(int first, int end, float nextSize)
    {
        var line = CollectionsMarshal.AsSpan(glyphs)[first..end];
        int shown = line.Length;
        while (shown > 0 && line[shown - 1].Character == ' ') shown--;
        float width = shown == 0 ? 0 : line[shown - 1].X + line[shown - 1].Font.Advance(line[shown - 1].Character) * line[shown - 1].Style.Size;
        float shift = setting.Align switch { TextAlign.Left => 0, TextAlign.Centre => (setting.Room - width) / 2, _ => setting.Room - width };
        foreach (ref var glyph in line)
        {
            glyph.X += shift;
            glyph.Baseline = baseline;
        }
        Width = Math.Max(Width, width);
        Lines++;
        baseline += nextSize * setting.LineHeight;
    }
}
