using Ferrowind.Engine.Assets.Files;

namespace Ferrowind.Tools;

/// Paints onto an arena's plan where the bots of a match went, north on top: a colour for each, red discs for deaths, pink ones where somebody stood about.
sealed class TrailPainter
{
    const int PixelsPerUnit = 6, TrailSize = 2, DeathSize = 7, HaltSize = 4;
    const float Sky = 60, Darkest = 40, Brightening = 12, Brightest = 190;

    static readonly Colour[] Colours =
        [new(1, 0.6f, 0.25f), new(0.3f, 1, 0.3f), new(0.4f, 0.5f, 1), new(1, 1, 0.3f), new(0.3f, 1, 1), new(0.7f, 0.4f, 1), new(1, 1, 1)];

    readonly World world;
    readonly Bounds area;
    readonly int width, height;
    readonly byte[] pixels;

    TrailPainter(World world)
    {
        (this.world, area) = (world, world.Navigation.Area);
        (width, height) = ((int)(area.Size.X * PixelsPerUnit), (int)(area.Size.Z * PixelsPerUnit));
        pixels = new byte[width * height * 4];
    }

    public static void Paint(BotMatch match, string file)
    {
        using var _ = match.World.Enter();
        var painter = new TrailPainter(match.World);
        painter.PaintPlan();
        foreach (var (diary, colour) in match.Diaries.Zip(Colours)) painter.PaintDots(diary.Trail, TrailSize, colour);
        foreach (var diary in match.Diaries)
        {
            painter.PaintDots(diary.Deaths, DeathSize, new(1, 0, 0));
            painter.PaintDots(diary.Halts, HaltSize, new(1, 0, 1));
        }
        PngWriter.Write(file, new(painter.width, painter.height, painter.pixels));
    }

    /// The higher the lighter.
    void PaintPlan()
    {
        int mask = LayerHolder.RayMask("botSight");
        for (int i = 0; i < width * height; i++)
        {
            var above = new Vector3(area.Min.X + (i % width + 0.5f) / PixelsPerUnit, Sky, area.Max.Z - (i / width + 0.5f) / PixelsPerUnit);
            float top = world.Physics.CastRay(above, -Vector3.UnitY, 2 * Sky, mask, out var hit) ? hit.Point.Y : -Sky;
            float light = Math.Clamp(Darkest + top * Brightening, 0, Brightest) / byte.MaxValue;
            Put(i, new(light, light, light));
        }
    }

    void PaintDots(List<Vector3> places, int size, Colour colour)
    {
        foreach (var place in places)
        {
            int left = (int)((place.X - area.Min.X) * PixelsPerUnit) - size / 2, top = (int)((area.Max.Z - place.Z) * PixelsPerUnit) - size / 2;
            for (int y = Math.Max(0, top); y < Math.Min(height, top + size); y++)
                for (int x = Math.Max(0, left); x < Math.Min(width, left + size); x++) Put(y * width + x, colour);
        }
    }

    void Put(int pixel, Colour colour)
    {
        ReadOnlySpan<byte> parts = [(byte)(colour.R * byte.MaxValue), (byte)(colour.G * byte.MaxValue), (byte)(colour.B * byte.MaxValue), byte.MaxValue];
        parts.CopyTo(pixels.AsSpan(pixel * 4));
    }
}
