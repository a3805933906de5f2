using Ferrowind.Engine.Assets;
using Ferrowind.Engine.Assets.Files;
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Tests;

/// What the interface looks like in its window, painted without one.
sealed class Snapshot
{
    readonly int width, height;
    readonly Vector4[] pixels;

    public Snapshot(Desk desk, int width = 1280, int height = 720)
    {
        (this.width, this.height) = (width, height);
        pixels = new Vector4[width * height];
        var batch = new QuadBatch();
        desk.World.Screen.Draw(batch); // asks for the letters
        SpinWait.SpinUntil(() => desk.World.Screen.Glyphs.IsReady);
        batch.Clear();
        desk.World.Screen.Draw(batch);
        foreach (var run in batch.Runs)
            for (int i = run.First; i < run.First + run.Count; i++) Paint(run.Texture, batch.Corners.Slice(i * 4, 4));
    }

    /// Red, green, blue and opacity, the first three times the last. From the window's top left.
    public Vector4 At(int x, int y) => pixels[y * width + x];

    /// The smallest rectangle that holds everything painted.
    public (int Left, int Top, int Right, int Bottom) Painted
    {
        get
        {
            var found = Enumerable.Range(0, pixels.Length).Where(i => pixels[i].W > 0.1f).Select(i => (X: i % width, Y: i / width)).ToList();
            return (found.Min(p => p.X), found.Min(p => p.Y), found.Max(p => p.X) + 1, found.Max(p => p.Y) + 1);
        }
    }

    /// To look at while working on the interface.
    public void Save(string file)
    {
        var bytes = pixels.SelectMany(p => new[] { p.X, p.Y, p.Z, 1f }).Select(value => (byte)(Math.Clamp(value, 0, 1) * 255)).ToArray();
        PngWriter.Write(file, new(width, height, bytes));
    }

    void Paint(Texture? texture, ReadOnlySpan<QuadCorner> corners)
    {
        Paint(texture, corners[0], corners[1], corners[2]);
        Paint(texture, corners[0], corners[2], corners[3]);
    }

    void Paint(Texture? texture, QuadCorner a, QuadCorner b, QuadCorner c)
    {
        var picture = texture?.Pixels();
        float area = Turn(a.Position, b.Position, c.Position);
        if (area == 0) return;
        var low = Vector3.Max(Vector3.Min(a.Position, Vector3.Min(b.Position, c.Position)), Vector3.Zero);
        var high = Vector3.Min(Vector3.Max(a.Position, Vector3.Max(b.Position, c.Position)), new(width, height, 0));
        for (int y = (int)low.Y; y < high.Y; y++)
            for (int x = (int)low.X; x < high.X; x++)
            {
                var at = new Vector3(x + 0.5001f, y + 0.5002f, 0);
                float toA = Turn(b.Position, c.Position, at) / area, toB = Turn(c.Position, a.Position, at) / area, toC = 1 - toA - toB;
                if (toA < 0 || toB < 0 || toC < 0) continue;
                var colour = Unpack(a.Colour);
                var uv = a.Uv * toA + b.Uv * toB + c.Uv * toC;
                if (texture == QuadBatch.Fading) colour *= (1 - uv.X) * (1 - uv.X);
                else if (texture != null) colour *= Texel(texture, picture!, uv);
                ref var pixel = ref pixels[y * width + x];
                pixel = colour + pixel * (1 - colour.W);
            }
    }

    static float Turn(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    static Vector4 Texel(Texture texture, byte[] picture, Vector2 uv)
    {
        int x = Math.Clamp((int)(uv.X * texture.Width), 0, texture.Width - 1), y = Math.Clamp((int)(uv.Y * texture.Height), 0, texture.Height - 1);
        int at = (y * texture.Width + x) * 4;
        float opacity = picture[at + 3] / 255f;
        return new(picture[at] / 255f * opacity, picture[at + 1] / 255f * opacity, picture[at + 2] / 255f * opacity, opacity);
    }

    static Vector4 Unpack(uint colour) => new Vector4(colour & 255, colour >> 8 & 255, colour >> 16 & 255, colour >> 24) / 255;
}
