namespace Ferrowind.Engine.Rendering.Device;

/// A picture with its halved copies one after the other, four bytes a pixel. Made on worker threads.
internal sealed class MipPixels
{
    const int Channels = 4;

    public int Width { get; }
    public int Height { get; }
    public int Levels { get; }
    public byte[] Bytes { get; }

    public MipPixels(int width, int height, ReadOnlySpan<byte> picture, int mostLevels)
    {
        (Width, Height) = (width, height);
        int size = 0;
        do size += WidthOf(Levels) * HeightOf(Levels) * Channels;
        while (++Levels < mostLevels && (WidthOf(Levels - 1) > 1 || HeightOf(Levels - 1) > 1));
        Bytes = new byte[size];
        picture.CopyTo(Bytes);
        for (int level = 1; level < Levels; level++) Halve(level - 1);
    }

    public int WidthOf(int level) => Math.Max(1, Width >> level);
    public int HeightOf(int level) => Math.Max(1, Height >> level);

    public Span<byte> Level(int level)
    {
        int start = 0;
        for (int i = 0; i < level; i++) start += WidthOf(i) * HeightOf(i) * Channels;
        return Bytes.AsSpan(start, WidthOf(level) * HeightOf(level) * Channels);
    }

    /// Colours times their opacity, as the quads are blended.
    public static byte[] Premultiply(byte[] picture)
    {
        var result = new byte[picture.Length];
        for (int i = 0; i < picture.Length; i += Channels)
        {
            int opacity = picture[i + 3];
            for (int c = 0; c < 3; c++) result[i + c] = (byte)((picture[i + c] * opacity + 127) / 255);
            result[i + 3] = (byte)opacity;
        }
        return result;
    }

    void Halve(int level)
    {
        Span<byte> from = Level(level), to = Level(level + 1);
        int fromWidth = WidthOf(level), fromHeight = HeightOf(level), width = WidthOf(level + 1), height = HeightOf(level + 1);
        for (int y = 0; y < height; y++)
        {
            int top = Math.Min(y * 2, fromHeight - 1) * fromWidth, bottom = Math.Min(y * 2 + 1, fromHeight - 1) * fromWidth;
            for (int x = 0; x < width; x++)
            {
                int left = Math.Min(x * 2, fromWidth - 1), right = Math.Min(x * 2 + 1, fromWidth - 1);
                int a = (top + left) * Channels, b = (top + right) * Channels, c = (bottom + left) * Channels, d = (bottom + right) * Channels;
                for (int i = 0; i < Channels; i++)
                    to[(y * width + x) * Channels + i] = (byte)((from[a + i] + from[b + i] + from[c + i] + from[d + i] + 2) / 4);
            }
        }
    }
}
