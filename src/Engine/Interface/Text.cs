using System.Globalization;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Engine.Interface;

/// Words on an element. Knows tags for colour, size and bold letters, unless it is plain.
public sealed class Text : Graphic
{
    const float LeastFit = 0.5f, LeastFitOfLine = 0.7f, FitStep = 0.92f;
    const string LeftOut = "..";

    [NotCopied] readonly TextLayout layout = new();
    [NotCopied] (TextSetting For, Vector2 Room, TextSetting Shown) fitted;

    public string Value { get; set => field = value ?? ""; } = "";

    /// Shows tags as they were typed: for all that comes from players.
    public bool Plain { get; set; }

    public float Size { get; set; } = 20;
    public TextAlign Align { get; set; }
    public TextHeight Stands { get; set; } = TextHeight.Middle;

    /// The name of a file in the folder of fonts.
    public string Font { get; set; } = FontLibrary.Usual;
    public bool Bold { get; set; }

    /// Breaks lines that are longer than the element is wide.
    public bool Wraps { get; set; }

    /// Gets smaller letters, down to half their size, until it fits into the element. A plain line stays larger: its end is left out.
    public bool Fits { get; set; }

    /// From line to line, for a letter size of 1.
    public float LineHeight { get; set; } = 1.3f;

    /// Added between letters.
    public float Spacing { get; set; }

    /// Gives all digits the same room, so that a running clock doesn't tremble.
    public bool EvenDigits { get; set; }

    public TextShadow? Shadow { get; set; }

    /// The size that shows all of it: as wide as its longest line, or as the element when it wraps.
    public Vector2 NaturalSize
    {
        get
        {
            var laid = Arrange();
            return new(laid.Width, laid.Lines * Size * LineHeight);
        }
    }

    /// Where a letter begins on its line, in the element's space.
    internal Vector2 PenAt(int index)
    {
        var pen = Arrange().PenAt(index);
        var corner = TopLeft(Element.Rect);
        return new(corner.X + pen.X, corner.Y - pen.Y);
    }

    internal override void Draw(Painter painter)
    {
        if (Value.Length == 0 || Colour.A * painter.Alpha <= 0) return;
        Arrange();
        var corner = TopLeft(Element.Rect);
        if (Shadow is { } shadow)
        {
            int grown = (int)MathF.Ceiling(shadow.Width * painter.PixelScale), softened = (int)MathF.Round(shadow.Softness * painter.PixelScale);
            DrawLetters(painter, corner + shadow.Offset, shadow.Colour, grown, softened);
        }
        DrawLetters(painter, corner, null, 0, 0);
    }

    TextLayout Arrange()
    {
        var room = Element.Size;
        var setting = new TextSetting(Value, Plain, Font, new(Size, Bold, null), Align, room.X, Wraps, LineHeight, Spacing, EvenDigits);
        if (Fits)
        {
            if (fitted.For != setting || fitted.Room != room) fitted = (setting, room, Fit(setting, room));
            setting = fitted.Shown;
        }
        layout.Arrange(setting, World.Screen.Fonts);
        return layout;
    }

    TextSetting Fit(TextSetting setting, Vector2 room)
    {
        bool mayShorten = Plain && !Wraps;
        float least = Size * (mayShorten ? LeastFitOfLine : LeastFit);
        for (float size = Size; size > least; size *= FitStep)
        {
            var smaller = setting with { Style = setting.Style with { Size = size } };
            layout.Arrange(smaller, World.Screen.Fonts);
            if (layout.Width <= room.X && (layout.Lines == 1 || layout.Height <= room.Y)) return smaller;
        }
        var smallest = setting with { Style = setting.Style with { Size = least } };
        return mayShorten ? Shorten(smallest, room.X) : smallest;
    }

    TextSetting Shorten(TextSetting setting, float room)
    {
        var letters = new StringInfo(Value);
        for (int left = letters.LengthInTextElements; left > 0; left--)
        {
            layout.Arrange(setting, World.Screen.Fonts);
            if (layout.Width <= room) break;
            setting = setting with { Value = letters.SubstringByTextElements(0, left - 1) + LeftOut };
        }
        return setting;
    }

    Vector2 TopLeft(Rect area) => new(area.X, Stands switch
    {
        TextHeight.Top => area.Top,
        TextHeight.Middle => area.Centre.Y + layout.Height / 2,
        _ => area.Y + layout.Height,
    });

    void DrawLetters(Painter painter, Vector2 corner, Colour? only, int grown, int softened)
    {
        var glyphs = World.Screen.Glyphs;
        SheetKey key = default;
        GlyphSheet? sheet = null;
        int pixels = 0;
        foreach (ref readonly var letter in layout.Glyphs)
        {
            if (letter.Character == ' ') continue;
            int size = (int)MathF.Round(letter.Style.Size * painter.PixelScale);
            var wanted = new SheetKey(letter.Font, size, GlyphSheet.BlockOf(letter.Font, letter.Character), grown, softened);
            if (wanted != key) (key, sheet) = (wanted, glyphs.Find(wanted, out pixels));
            if (sheet == null) continue;

            var colour = only ?? letter.Style.Colour ?? Colour;
            if (letter.Style.Colour != null || only != null) colour = colour.WithAlpha(colour.A * Colour.A);
            uint packed = QuadCorner.Pack(Tinted(colour, painter));
            var pen = new Vector2(corner.X + letter.X, corner.Y - letter.Baseline);
            if (painter.IsExact && pixels == wanted.Pixels) DrawExact(painter, sheet, letter.Character, painter.ToSurface(pen), packed);
            else DrawStretched(painter, sheet, letter.Character, pen, letter.Style.Size / pixels, packed);
        }
    }

    static void DrawExact(Painter painter, GlyphSheet sheet, int character, Vector2 pen, uint colour)
    {
        ref readonly var glyph = ref sheet.At(character, ref pen.X);
        var corner = new Vector2(pen.X, MathF.Round(pen.Y)) + glyph.Offset;
        painter.Upright(sheet.Texture, corner, corner + glyph.Size, new(glyph.Uv.X, glyph.Uv.Y), new(glyph.Uv.Right, glyph.Uv.Top), colour);
    }

    static void DrawStretched(Painter painter, GlyphSheet sheet, int character, Vector2 pen, float scale, uint colour)
    {
        float whole = 0;
        ref readonly var glyph = ref sheet.At(character, ref whole);
        var size = glyph.Size * scale;
        painter.Rectangle(sheet.Texture, new(pen.X + glyph.Offset.X * scale, pen.Y - glyph.Offset.Y * scale - size.Y, size.X, size.Y), glyph.Uv, colour);
    }
}
