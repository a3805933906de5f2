/*
 * Paints a block of characters from their outlines into one texture and later finds the glyph for
 * a character and a pen position. Paint makes the pictures and places them around the pen; Lay
 * then packs them into the sheet and fills in each Uv, which depends on the final sheet size.
 * BlockOf, Paint and At must agree on the size of blocks and the number of steps, since a glyph is
 * found by its index alone.
 */
using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Interface;

/// 32 neighbouring characters of a font as a picture, or a single one of a font with thousands.
/// Small ones are there several times, for pens that stand between two pixels.
internal sealed class GlyphSheet
{
    const int UsualBlock = 32, LargestWithSteps = 30, Width = 512, Margin = 1;

    readonly Glyph[] glyphs;
    readonly int steps;

    GlyphSheet(Texture texture, Glyph[] glyphs, int steps) => (Texture, this.glyphs, this.steps) = (texture, glyphs, steps);

    /// The number of the block in which a character stands.
    public static int BlockOf(FontFile font, int character) => character / SizeOfBlocks(font);

    public Texture Texture { get; }

    /// Pen: where it stands on the surface; becomes the whole pixel that the glyph's offset counts from.
    public ref readonly Glyph At(int character, ref float pen)
    {
        // Rounds to the nearest step, then splits that into whole pixel and step: with 3 steps a
        // pen at 10.4 gives 31, so pixel 10 and step 1, while 10.9 gives 33, so pixel 11 and step
        // 0. Floor keeps the step from going negative: -0.4 gives pixel -1 and step 2. The block
        // isn't checked: a character of another one would get a wrong glyph.
        float stepped = MathF.Round(pen * steps);
        pen = MathF.Floor(stepped / steps);
        return ref glyphs[character % (glyphs.Length / steps) * steps + (int)(stepped - pen * steps)];
    }

    /// Takes some milliseconds: to be called on a worker thread.
    public static GlyphSheet Paint(SheetKey key)
    {
        int steps = key.Pixels <= LargestWithSteps && key.Softened == 0 && !key.Font.HasThousands ? 3 : 1, block = SizeOfBlocks(key.Font);
        float scale = (float)key.Pixels / key.Font.UnitsPerEm;
        int reach = Margin + key.Grown + key.Softened * 2;
        var glyphs = new Glyph[block * steps];
        var pictures = new float[]?[glyphs.Length];
        for (int i = 0; i < glyphs.Length; i++)
        {
            // The steps of a character lie side by side, as At expects: in block 2 of 32
            // characters with 3 steps, i = 4 is character 65, moved right by a third of a pixel.
            // One without an outline keeps size 0 and no picture.
            int character = key.Block * block + i / steps;
            if (!key.Font.Has(character) || key.Font.Outline(character) is not { Points.Length: > 0 } outline) continue;
            float shift = (float)(i % steps) / steps;
            var low = outline.Points.Aggregate(new Vector2(float.MaxValue), (least, p) => Vector2.Min(least, p.Place)) * scale;
            var high = outline.Points.Aggregate(new Vector2(float.MinValue), (most, p) => Vector2.Max(most, p.Place)) * scale;
            int left = (int)MathF.Floor(low.X + shift) - reach, top = (int)MathF.Ceiling(high.Y) + reach;
            int width = (int)MathF.Ceiling(high.X + shift) + reach - left, height = top - (int)MathF.Floor(low.Y) + reach;

            var painter = new GlyphPainter(width, height);
            // The picture begins at (left, -top) seen from the pen, so within the picture the pen
            // stands at (-left, top).
            painter.Add(outline, scale, new(shift - left, top));
            pictures[i] = Coverage.Soften(Coverage.Grow(painter.Finish(), width, height, key.Grown), width, height, key.Softened);
            glyphs[i] = new(default, new(width, height), new(left, -top));
        }
        return new(Lay(key, glyphs, pictures), glyphs, steps);
    }

    static int SizeOfBlocks(FontFile font) => font.HasThousands ? 1 : UsualBlock;

    /// Puts the pictures side by side, in rows.
    static Texture Lay(SheetKey key, Glyph[] glyphs, float[]?[] pictures)
    {
        int sheetWidth = Math.Max(Width, (int)glyphs.Max(g => g.Size.X)), x = 0, y = 0, rowHeight = 0;
        var corners = new (int X, int Y)[glyphs.Length];
        for (int i = 0; i < glyphs.Length; i++)
        {
            int width = (int)glyphs[i].Size.X;
            if (x + width > sheetWidth) (x, y, rowHeight) = (0, y + rowHeight, 0);
            corners[i] = (x, y);
            x += width;
            rowHeight = Math.Max(rowHeight, (int)glyphs[i].Size.Y);
        }
        // With a single row the sheet shrinks to the width in use; the least size of 1 is for a
        // block without any picture.
        if (y == 0) sheetWidth = Math.Max(1, x);
        int sheetHeight = Math.Max(1, y + rowHeight);

        byte[] pixels = new byte[sheetWidth * sheetHeight * 4];
        for (int i = 0; i < glyphs.Length; i++)
        {
            if (pictures[i] is not { } picture) continue;
            int width = (int)glyphs[i].Size.X;
            var (left, top) = corners[i];
            for (int p = 0; p < picture.Length; p++)
            {
                int to = ((top + p / width) * sheetWidth + left + p % width) * 4;
                pixels.AsSpan(to, 3).Fill(255);
                pixels[to + 3] = (byte)(picture[p] * 255 + 0.5f);
            }
            var size = glyphs[i].Size;
            glyphs[i] = glyphs[i] with { Uv = new((float)left / sheetWidth, (float)top / sheetHeight, size.X / sheetWidth, size.Y / sheetHeight) };
        }
        return new($"font {key.Pixels} px, block {key.Block}", sheetWidth, sheetHeight, pixels);
    }
}
