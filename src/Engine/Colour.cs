/*
 * Holds a colour as four floats that nothing clamps when it is made; Parse reads one from hex text
 * and Mix blends two.
 */
namespace Ferrowind.Engine;

/// Red, green, blue and opacity, each 0 to 1.
public readonly record struct Colour(float R, float G, float B, float A = 1)
{
    public static readonly Colour White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(0, 0, 0, 0);

    public Colour WithAlpha(float alpha) => this with { A = alpha };

    /// "#rrggbb" or "#rrggbbaa"; anything else is white.
    public static Colour Parse(string text)
    {
        var digits = text.AsSpan().TrimStart('#');
        if (digits.Length is not (6 or 8) || !uint.TryParse(digits, System.Globalization.NumberStyles.HexNumber, null, out var bits)) return White;
        // Six digits get full opacity, so that both lengths unpack alike: "#ff8000" becomes
        // 0xff8000ff, which is 1, 128 / 255 = 0.502, 0 and 1.
        if (digits.Length == 6) bits = bits << 8 | 0xff;
        return new((bits >> 24 & 255) / 255f, (bits >> 16 & 255) / 255f, (bits >> 8 & 255) / 255f, (bits & 255) / 255f);
    }

    public static Colour Mix(Colour a, Colour b, float blend)
    {
        // A blend below 0 gives a and one above 1 gives b, so nothing overshoots. Opacity is mixed
        // like the rest.
        float k = Math.Clamp(blend, 0, 1);
        return new(a.R + (b.R - a.R) * k, a.G + (b.G - a.G) * k, a.B + (b.B - a.B) * k, a.A + (b.A - a.A) * k);
    }
}
