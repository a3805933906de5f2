using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Services;

/// White round shapes for any colour.
static class RoundSprites
{
    const int Size = 128;
    const float RingWidth = 14;

    public static readonly Sprite Disc = Make("disc", inner: -1), Ring = Make("ring", inner: Size / 2 - RingWidth);

    static Sprite Make(string name, float inner)
    {
        var pixels = new byte[Size * Size * 4];
        Array.Fill(pixels, (byte)255);
        for (int i = 0; i < Size * Size; i++)
        {
            float distance = Vector2.Distance(new(i % Size + 0.5f, i / Size + 0.5f), new(Size / 2));
            float opacity = Math.Clamp(Size / 2 - distance, 0, 1) * Math.Clamp(distance - inner, 0, 1); // soft edges
            pixels[i * 4 + 3] = (byte)(opacity * 255);
        }
        return new(new(name, Size, Size, pixels), new(0, 0, Size, Size)) { Name = name };
    }
}
