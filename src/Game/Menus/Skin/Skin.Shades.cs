using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind;

public static partial class Skin
{
    const int ShadeSteps = 64;

    static readonly WorldValue<Sprite> shadeFromLeft = new(() => Shade(ShadeSteps, 1)), shadeFromTop = new(() => Shade(1, ShadeSteps));

    /// Darkens a picture towards its left edge, so that words stand out there. A negative width does so towards the right.
    public static Image ShadeLeft(Transform parent, float width, float strength = 0.85f)
    {
        if (width >= 0) return Strip(parent, new(width, 0), Anchor.BottomLeft, Anchor.TopLeft, shadeFromLeft.Value, strength);
        var shade = Strip(parent, new(-width, 0), Anchor.BottomRight, Anchor.TopRight, shadeFromLeft.Value, strength);
        shade.Transform.LocalScale = new(-1, 1, 1);
        return shade;
    }

    public static Image ShadeTop(Transform parent, float height, float strength = 0.85f) =>
        Strip(parent, new(0, height), Anchor.TopLeft, Anchor.TopRight, shadeFromTop.Value, strength);

    public static Image ShadeBottom(Transform parent, float height, float strength = 0.85f)
    {
        var shade = Strip(parent, new(0, height), Anchor.BottomLeft, Anchor.BottomRight, shadeFromTop.Value, strength);
        shade.Transform.LocalScale = new(1, -1, 1);
        return shade;
    }

    static Image Strip(Transform parent, Vector2 size, Vector2 from, Vector2 to, Sprite shade, float strength)
    {
        var element = (RectTransform)SceneObject.Element("Shade", parent).Transform;
        (element.AnchorMin, element.AnchorMax, element.SizeDelta) = (from, to, size);
        element.Anchored = size / 2 * (Vector2.One - (from + to));
        return element.Picture(shade, Night.WithAlpha(strength));
    }

    /// White that fades, faster at first than at last.
    static Sprite Shade(int width, int height)
    {
        var pixels = new byte[width * height * 4];
        for (int i = 0; i < ShadeSteps; i++)
        {
            float left = 1 - (i + 0.5f) / ShadeSteps;
            pixels.AsSpan(i * 4, 3).Fill(255);
            pixels[i * 4 + 3] = (byte)(255 * left * left * (3 - 2 * left));
        }
        return new(new("shade", width, height, pixels), new(0, 0, width, height));
    }
}
