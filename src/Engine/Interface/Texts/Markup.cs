/*
 * Turns a string into code points, each with the style in force at its place. Read first uses up
 * the tags before a letter, while ReadTag and Apply change Style by way of the stack of outer
 * styles. Style and Index therefore belong to the letter read last.
 */
using System.Globalization;
using System.Text;

namespace Ferrowind.Engine.Interface;

/// Reads a text letter by letter and takes out the tags for colour, size and bold letters. Whatever else stands in angle brackets is text.
internal ref struct Markup(string text, bool plain, TextStyle style, Stack<TextStyle> outer)
{
    const float LargestSize = 500;

    int next;

    public TextStyle Style { get; private set; } = style;

    /// Where the letter stands in the text.
    public int Index { get; private set; }

    public bool Read(out int character)
    {
        while (!plain && next < text.Length && text[next] == '<' && ReadTag(text.AsSpan(next + 1))) { }
        Index = next;
        character = 0;
        if (next >= text.Length) return false;
        // Half a surrogate pair gives U+FFFD with a length of 1, so reading still moves on.
        Rune.DecodeFromUtf16(text.AsSpan(next), out var rune, out int length);
        next += length;
        character = rune.Value;
        return true;
    }

    bool ReadTag(ReadOnlySpan<char> rest)
    {
        int end = rest.IndexOf('>');
        if (end < 0 || !Apply(rest[..end])) return false;
        // Adds both brackets: with a lone b between them, end is 1 and next moves by 3.
        next += end + 2;
        return true;
    }

    bool Apply(ReadOnlySpan<char> tag)
    {
        if (tag is "/b" or "/size" or "/color")
        {
            // Closes the tag opened last, whatever its kind; with none open, the style stays and
            // the tag still vanishes.
            if (outer.TryPop(out var former)) Style = former;
            return true;
        }
        var style = Style;
        if (tag is "b") style = style with { Bold = true };
        else if (tag.StartsWith("size=") && float.TryParse(tag[5..], CultureInfo.InvariantCulture, out float size) && size is > 0 and <= LargestSize)
            style = style with { Size = size };
        else if (tag.StartsWith("color=") && NamedColours.Find(tag[6..]) is { } colour) style = style with { Colour = colour };
        else return false;
        outer.Push(Style);
        Style = style;
        return true;
    }
}
