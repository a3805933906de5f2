using Ferrowind.Engine.Assets;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Engine.Interface;

/// Turns the pictures of elements into quads on a surface: the window's pixels from its top left, or the plane of a canvas in the world.
/// Clips them here, so that cut-off elements cost no draw call of their own.
internal sealed class Painter
{
    static readonly Rect Everywhere = new(-1e6f, -1e6f, 2e6f, 2e6f);

    readonly QuadCorner[] corners = new QuadCorner[12];
    readonly QuadCorner[] cut = new QuadCorner[12];

    QuadBatch batch = new();
    Matrix4x4 surface = Matrix4x4.Identity; // from the world to the surface
    Matrix4x4? plane;                       // from the surface back to the world
    Matrix3x2 place;
    Rect clip = Everywhere;

    /// Fonts are baked for this many pixels a unit.
    public float PixelScale { get; private set; }

    /// How visible the groups above leave the element.
    public float Alpha { get; set; }

    /// Neither turned nor grown: edges and glyphs can sit on whole pixels.
    public bool IsExact { get; private set; }

    public Rect Clip => clip;

    /// Window pixels have their origin at the top left, the virtual screen at the bottom left.
    public void BeginWindow(QuadBatch to, float pixelScale, float windowHeight)
    {
        (batch, PixelScale, plane, clip) = (to, pixelScale, null, Everywhere);
        surface = Matrix4x4.CreateScale(pixelScale, -pixelScale, 1) * Matrix4x4.CreateTranslation(0, windowHeight, 0);
    }

    public void BeginPlane(QuadBatch to, float pixelScale, Matrix4x4 canvas)
    {
        (batch, PixelScale, plane, clip) = (to, pixelScale, canvas, Everywhere);
        Matrix4x4.Invert(canvas, out surface);
    }

    public void Place(Transform element)
    {
        var m = element.WorldMatrix * surface;
        place = new(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42);
        IsExact = plane == null && IsNear(m.M11, PixelScale) && IsNear(m.M22, -PixelScale) && IsNear(m.M12, 0) && IsNear(m.M21, 0);
    }

    /// Cuts off what follows at this rectangle of the placed element, until ResetClip.
    public void ClipTo(Rect area)
    {
        var a = Vector2.Transform(new(area.X, area.Y), place);
        var b = Vector2.Transform(new(area.Right, area.Top), place);
        var c = Vector2.Transform(new(area.X, area.Top), place);
        var d = Vector2.Transform(new(area.Right, area.Y), place);
        var low = Vector2.Max(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), new(clip.X, clip.Y));
        var high = Vector2.Min(Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)), new(clip.Right, clip.Top));
        clip = new(low.X, low.Y, MathF.Max(0, high.X - low.X), MathF.Max(0, high.Y - low.Y));
    }

    public void ResetClip(Rect former) => clip = former;

    public Vector2 ToSurface(Vector2 point) => Vector2.Transform(point, place);

    /// Moves a line of the placed element onto the nearest whole pixel.
    public float SnapX(float x) => IsExact ? (MathF.Round(x * place.M11 + place.M31) - place.M31) / place.M11 : x;
    public float SnapY(float y) => IsExact ? (MathF.Round(y * place.M22 + place.M32) - place.M32) / place.M22 : y;

    /// A rectangle of the placed element with a part of the texture (0 to 1 from its top left).
    public void Rectangle(Texture? texture, Rect area, Rect uv, uint colour)
    {
        var topLeft = Vector2.Transform(new(area.X, area.Top), place);
        var bottomRight = Vector2.Transform(new(area.Right, area.Y), place);
        if (place.M12 == 0 && place.M21 == 0)
        {
            Upright(texture, topLeft, bottomRight, new(uv.X, uv.Y), new(uv.Right, uv.Top), colour);
            return;
        }
        corners[0] = Corner(topLeft, new(uv.X, uv.Y), colour);
        corners[1] = Corner(Vector2.Transform(new(area.X, area.Y), place), new(uv.X, uv.Top), colour);
        corners[2] = Corner(bottomRight, new(uv.Right, uv.Top), colour);
        corners[3] = Corner(Vector2.Transform(new(area.Right, area.Top), place), new(uv.Right, uv.Y), colour);
        Polygon(texture, 4);
    }

    /// Part of a rectangle between three of its points.
    public void Triangle(Texture? texture, Rect area, Rect uv, Vector2 a, Vector2 b, Vector2 c, uint colour)
    {
        corners[0] = At(a);
        corners[1] = At(b);
        corners[2] = At(c);
        Polygon(texture, 3);

        QuadCorner At(Vector2 p) => Corner(Vector2.Transform(p, place),
            new(uv.X + (p.X - area.X) / area.Width * uv.Width, uv.Y + (area.Top - p.Y) / area.Height * uv.Height), colour);
    }

    /// A plain area whose first two corners have the whole colour; the others have gone this part of the way to where it has faded away.
    public void Fading(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float faded, uint colour)
    {
        corners[0] = Corner(Vector2.Transform(a, place), Vector2.Zero, colour);
        corners[1] = Corner(Vector2.Transform(b, place), Vector2.Zero, colour);
        corners[2] = Corner(Vector2.Transform(c, place), new(faded, 0), colour);
        corners[3] = Corner(Vector2.Transform(d, place), new(faded, 0), colour);
        Polygon(QuadBatch.Fading, 4);
    }

    /// Between two opposite corners on the surface, along its axes.
    public void Upright(Texture? texture, Vector2 a, Vector2 b, Vector2 uvA, Vector2 uvB, uint colour)
    {
        if (a.X > b.X) (a.X, b.X, uvA.X, uvB.X) = (b.X, a.X, uvB.X, uvA.X);
        if (a.Y > b.Y) (a.Y, b.Y, uvA.Y, uvB.Y) = (b.Y, a.Y, uvB.Y, uvA.Y);
        var low = Vector2.Max(a, new(clip.X, clip.Y));
        var high = Vector2.Min(b, new(clip.Right, clip.Top));
        if (low.X >= high.X || low.Y >= high.Y) return;
        var grain = (uvB - uvA) / (b - a);
        uvB = uvA + (high - a) * grain;
        uvA += (low - a) * grain;
        batch.Add(texture, ToWorld(Corner(low, uvA, colour)), ToWorld(Corner(new(low.X, high.Y), new(uvA.X, uvB.Y), colour)),
            ToWorld(Corner(high, uvB, colour)), ToWorld(Corner(new(high.X, low.Y), new(uvB.X, uvA.Y), colour)));
    }

    static QuadCorner Corner(Vector2 position, Vector2 uv, uint colour) => new(new(position, 0), uv, colour);
    static bool IsNear(float a, float b) => MathF.Abs(a - b) < 1e-3f * (1 + MathF.Abs(b));

    void Polygon(Texture? texture, int count)
    {
        count = CutOff(count, new(1, 0), clip.X);
        count = CutOff(count, new(-1, 0), -clip.Right);
        count = CutOff(count, new(0, 1), clip.Y);
        count = CutOff(count, new(0, -1), -clip.Top);
        for (int i = 1; i + 1 < count; i += 2)
            batch.Add(texture, ToWorld(corners[0]), ToWorld(corners[i]), ToWorld(corners[i + 1]), ToWorld(corners[Math.Min(i + 2, count - 1)]));
    }

    /// Keeps the part of the polygon that lies at least so far along a direction.
    int CutOff(int count, Vector2 along, float least)
    {
        int kept = 0;
        for (int i = 0; i < count; i++)
        {
            ref readonly var from = ref corners[i];
            ref readonly var to = ref corners[(i + 1) % count];
            float a = Along(from) - least, b = Along(to) - least;
            if (a >= 0) cut[kept++] = from;
            if (a >= 0 == b >= 0) continue;
            float k = a / (a - b);
            cut[kept++] = new(Vector3.Lerp(from.Position, to.Position, k), Vector2.Lerp(from.Uv, to.Uv, k), from.Colour);
        }
        cut.AsSpan(0, kept).CopyTo(corners);
        return kept;

        float Along(in QuadCorner c) => c.Position.X * along.X + c.Position.Y * along.Y;
    }

    QuadCorner ToWorld(QuadCorner corner)
    {
        if (plane is { } matrix) corner.Position = Vector3.Transform(corner.Position, matrix);
        return corner;
    }
}
