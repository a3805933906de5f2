using Ferrowind.Engine.Assets;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Engine.Interface;

/// A picture on an element; without a sprite a plain rectangle. A sprite with a border keeps it unstretched.
public sealed class Image : Graphic
{
    const float WedgeOfCircle = 1f / 8; // the wedges of a radial fill meet in the corners and the middles of the edges
    const float LeastSeen = 1f / 255;

    static readonly Rect Everything = new(0, 0, 1, 1);

    float fillAmount = 1;

    public Sprite? Sprite { get; set; }
    public FillKind Fill { get; set; }

    /// How much shows, 0 to 1.
    public float FillAmount
    {
        get => fillAmount;
        set => fillAmount = Math.Clamp(value, 0, 1);
    }

    /// Cuts off the children at this rectangle.
    public bool Masks { get; set; }

    /// Whether the picture itself shows; one that only masks or takes the pointer need not.
    public bool Shows { get; set; } = true;

    public ImageFit Fit { get; set; }

    /// Units for each pixel of a border that goes all round: 0.5 for a sprite painted at twice its size.
    public float BorderScale { get; set; } = 1;

    /// Without a sprite: only the edges show and fade away inwards, over this part of the size. 0: all of it shows.
    public float Rim { get; set; }

    /// 1 adds the picture's light to what is behind it, 0 covers it.
    public float Glow { get; set; }

    internal override void Draw(Painter painter)
    {
        if (!Shows || fillAmount <= 0 && Fill != FillKind.None || Sprite is { Texture.IsUnloaded: true }) return;
        uint colour = QuadCorner.Pack(Tinted(Colour, painter), Glow);
        if (colour == 0) return;
        var area = Element.Rect;
        if (area.Width <= 0 || area.Height <= 0) return;
        if (Fit == ImageFit.Whole && Sprite != null) area = LargestIn(area, Sprite.Area);
        var part = Fit == ImageFit.Cut && Sprite != null ? PartLike(area, Sprite.Area) : Everything;

        if (Fill == FillKind.Radial) DrawWedges(painter, area, colour);
        else if (Sprite != null && Sprite.Border != default) DrawSlices(painter, area, colour);
        else if (Rim > 0) DrawRim(painter, area, colour);
        else DrawPart(painter, Sprite == null ? Snap(painter, area) : area, part, colour);
    }

    /// Part: what of the whole image these texels cover, from its lower left corner; the fill leaves out what lies beyond it.
    void DrawPart(Painter painter, Rect area, Rect texels, uint colour)
    {
        var whole = Element.Rect;
        float right = Fill == FillKind.Horizontal ? whole.X + whole.Width * fillAmount : float.MaxValue;
        float top = Fill == FillKind.Vertical ? whole.Y + whole.Height * fillAmount : float.MaxValue;
        float width = Math.Min(area.Right, right) - area.X, height = Math.Min(area.Top, top) - area.Y;
        if (width <= 0 || height <= 0) return;
        float u = width / area.Width, v = height / area.Height;
        var shown = new Rect(texels.X, texels.Y + texels.Height * (1 - v), texels.Width * u, texels.Height * v);
        painter.Rectangle(Sprite?.Texture, new(area.X, area.Y, width, height), OnTexture(shown), colour);
    }

    /// Where nobody would see it any more, it isn't drawn.
    void DrawRim(Painter painter, Rect area, uint colour)
    {
        float faded = 1 - MathF.Sqrt(MathF.Min(1, LeastSeen / Tinted(Colour, painter).A));
        var reach = new Vector2(area.Width, area.Height) * Rim * faded;
        Span<Vector2> outer = [new(area.X, area.Y), new(area.X, area.Top), new(area.Right, area.Top), new(area.Right, area.Y)];
        Span<Vector2> inner = [outer[0] + reach, new(area.X + reach.X, area.Top - reach.Y), outer[2] - reach, new(area.Right - reach.X, area.Y + reach.Y)];
        for (int i = 0; i < 4; i++) painter.Fading(outer[i], outer[(i + 1) % 4], inner[(i + 1) % 4], inner[i], faded, colour);
    }

    void DrawSlices(Painter painter, Rect area, uint colour)
    {
        var (picture, border) = (Sprite!.Area, Sprite.Border);
        float scale = BorderScaleFor(area, picture, border);
        Span<float> x = [area.X, area.X + border.X * scale, area.Right - border.Z * scale, area.Right];
        Span<float> y = [area.Y, area.Y + border.Y * scale, area.Top - border.W * scale, area.Top];
        foreach (ref float edge in x) edge = painter.SnapX(edge);
        foreach (ref float edge in y) edge = painter.SnapY(edge);
        float left = border.X / picture.Width, right = border.Z / picture.Width, bottom = border.Y / picture.Height, top = border.W / picture.Height;
        // What is smaller than its picture shows less of the middle: squeezed, that would blur into its surroundings.
        float wide = MathF.Min(1 - left - right, (x[2] - x[1]) / scale / picture.Width);
        float high = MathF.Min(1 - bottom - top, (y[2] - y[1]) / scale / picture.Height);
        ReadOnlySpan<float> u = [0, left, 1 - right], width = [left, wide, right];
        ReadOnlySpan<float> v = [1 - bottom, (1 - bottom + top - high) / 2, 0], height = [bottom, high, top];
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
                DrawPart(painter, new(x[column], y[row], x[column + 1] - x[column], y[row + 1] - y[row]),
                    new(u[column], v[row], width[column], height[row]), colour);
    }

    /// Borders at two sides only grow with the picture: a button of any height keeps the shape of its ends.
    float BorderScaleFor(Rect area, Rect picture, Vector4 border)
    {
        float across = border.X + border.Z, upright = border.Y + border.W;
        if (upright == 0) return MathF.Min(area.Height / picture.Height, area.Width / across);
        if (across == 0) return MathF.Min(area.Width / picture.Width, area.Height / upright);
        return MathF.Min(BorderScale, MathF.Min(area.Width / across, area.Height / upright));
    }

    void DrawWedges(Painter painter, Rect area, uint colour)
    {
        var uv = OnTexture(Everything);
        for (float from = 0; from < fillAmount - 1e-5f;)
        {
            float to = MathF.Min(fillAmount, (MathF.Floor(from / WedgeOfCircle + 1e-3f) + 1) * WedgeOfCircle);
            painter.Triangle(Sprite?.Texture, area, uv, area.Centre, OnEdge(area, to), OnEdge(area, from), colour);
            from = to;
        }
    }

    /// Where a ray from the middle leaves the rectangle; turns clockwise from the top.
    static Vector2 OnEdge(Rect area, float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        return area.Centre + new Vector2(sin * area.Width, cos * area.Height) / (2 * MathF.Max(MathF.Abs(sin), MathF.Abs(cos)));
    }

    /// From 0 to 1 on the sprite to 0 to 1 on its texture.
    Rect OnTexture(Rect part)
    {
        if (Sprite == null) return default;
        var (area, texture) = (Sprite.Area, Sprite.Texture);
        return new((area.X + part.X * area.Width) / texture.Width, (area.Y + part.Y * area.Height) / texture.Height,
            part.Width * area.Width / texture.Width, part.Height * area.Height / texture.Height);
    }

    /// Lines stay at least a pixel thick.
    static Rect Snap(Painter painter, Rect area)
    {
        float x = painter.SnapX(area.X), y = painter.SnapY(area.Y), pixel = painter.IsExact ? 1 / painter.PixelScale : 0;
        return new(x, y, MathF.Max(pixel, painter.SnapX(area.Right) - x), MathF.Max(pixel, painter.SnapY(area.Top) - y));
    }

    static Rect LargestIn(Rect area, Rect picture)
    {
        float scale = MathF.Min(area.Width / picture.Width, area.Height / picture.Height);
        var size = new Vector2(picture.Width, picture.Height) * scale;
        return new(area.Centre.X - size.X / 2, area.Centre.Y - size.Y / 2, size.X, size.Y);
    }

    /// The middle part of the picture that has the shape of the area, from 0 to 1.
    static Rect PartLike(Rect area, Rect picture)
    {
        var part = LargestIn(new(0, 0, picture.Width, picture.Height), area);
        return new(part.X / picture.Width, part.Y / picture.Height, part.Width / picture.Width, part.Height / picture.Height);
    }
}
