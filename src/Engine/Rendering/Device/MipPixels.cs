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

    /// With soft steps between the former pixels.
    public static byte[] Enlarge(byte[] picture, int width, int height, int times)
    {
        var result = new byte[picture.Length * times * times];
        for (int y = 0; y < height * times; y++)
        {
            var (top, bottom, down) = Between(y, times, height);
            for (int x = 0; x < width * times; x++)
            {
                var (left, right, along) = Between(x, times, width);
                for (int c = 0; c < Channels; c++)
                {
                    float above = float.Lerp(At(left, top, c), At(right, top, c), along), below = float.Lerp(At(left, bottom, c), At(right, bottom, c), along);
                    result[(y * width * times + x) * Channels + c] = (byte)(float.Lerp(above, below, down) + 0.5f);
                }
            }
        }
        return result;

        float At(int x, int y, int channel) => picture[(y * width + x) * Channels + channel];
    }

    static (int Before, int After, float Part) Between(int place, int times, int size)
    {
        float former = Math.Clamp((place + 0.5f) / times - 0.5f, 0, size - 1);
        return ((int)former, Math.Min((int)former + 1, size - 1), former % 1);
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
