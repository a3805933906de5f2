/*
 * Packs many textures into one square atlas and tells where each one lies. Pack asks Arrange for
 * places at full size, then with both sides halved again and again until the textures fit. Draw
 * then copies the pixels to those places, and the areas are worked out from the same places and
 * the same shrink, so all three must go through Shrunk to agree.
 */
using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

public static class TextureAtlas
{
    const int Channels = 4;

    /// One texture with all the others in it, and the part of it, 0 to 1 from the top left, that shows each. What doesn't fit into
    /// the greatest size is shrunk.
    public static (Texture Atlas, Rect[] Areas) Pack(IReadOnlyList<Texture> textures, int maxSize)
    {
        // With 0 the size in Arrange would stay 0 however often it is doubled, and the search
        // would not end.
        ArgumentOutOfRangeException.ThrowIfLessThan(maxSize, 1);
        // A texture listed twice is drawn once and both areas point to it. Falling height lets the
        // first texture of a row set the row's height.
        var different = textures.Distinct().OrderByDescending(t => t.Height).ToArray();
        int shrink = 1;
        Dictionary<Texture, (int X, int Y)>? places;
        int size;
        while ((places = Arrange(different, shrink, maxSize, out size)) == null) shrink *= 2;

        var pixels = new byte[size * size * Channels];
        foreach (var (texture, (x, y)) in places) Draw(texture, shrink, pixels, size, x, y);
        // Goes through the list as given, not the sorted one, so that areas match the caller's
        // indices.
        var areas = textures.Select(t => new Rect(
            (float)places[t].X / size, (float)places[t].Y / size, (float)Shrunk(t.Width, shrink) / size, (float)Shrunk(t.Height, shrink) / size));
        return (new("Atlas", size, size, pixels), areas.ToArray());
    }

    /// Rows of falling height in the smallest square that holds them; null when none does.
    static Dictionary<Texture, (int X, int Y)>? Arrange(Texture[] textures, int shrink, int maxSize, out int size)
    {
        // Sizes double from 16, so a limit of 100 ends at 64. Textures of 16x16, 10x8 and 6x6 fail
        // at 16, as the second needs a new row at 16; at 32 they stand side by side at x 0, 16 and
        // 26.
        for (size = Math.Min(16, maxSize); size <= maxSize; size *= 2)
        {
            var places = new Dictionary<Texture, (int, int)>();
            int x = 0, y = 0, row = 0;
            foreach (var texture in textures)
            {
                int width = Shrunk(texture.Width, shrink), height = Shrunk(texture.Height, shrink);
                if (x + width > size) (x, y, row) = (0, y + row, 0);
                // Checked again after the new row, for a texture wider than the whole square.
                if (x + width > size || y + height > size) break;
                places[texture] = (x, y);
                x += width;
                row = Math.Max(row, height);
            }
            if (places.Count == textures.Length) return places;
        }
        return null;
    }

    static int Shrunk(int length, int shrink) => Math.Max(1, length / shrink);

    /// <summary>
    /// Takes one pixel out of each shrink by shrink block, its top left one, without averaging. A
    /// texture without pixels keeps its place, which stays zero.
    /// </summary>
    static void Draw(Texture texture, int shrink, byte[] to, int size, int left, int top)
    {
        if (texture.Pixels() is not { } from) return;
        int width = Shrunk(texture.Width, shrink), height = Shrunk(texture.Height, shrink);
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
                from.AsSpan((y * shrink * texture.Width + x * shrink) * Channels, Channels).CopyTo(to.AsSpan(((top + y) * size + left + x) * Channels));
    }
}
