using System.Runtime.InteropServices;

namespace Ferrowind.Engine.Rendering;

/// A corner of a flat picture: place, place in the texture (0 to 1 from its top left) and colour.
[StructLayout(LayoutKind.Sequential)]
internal struct QuadCorner(Vector3 position, Vector2 uv, uint colour)
{
    public Vector3 Position = position;
    public Vector2 Uv = uv;
    /// Red, green, blue and opacity from the lowest byte up, the first three already times the opacity.
    public uint Colour = colour;

    /// Light 1 adds the colour to what is behind it, 0 covers it.
    public static uint Pack(Colour colour, float light = 0)
    {
        float a = Math.Clamp(colour.A, 0, 1) * 255;
        return Byte(colour.R * a) | Byte(colour.G * a) << 8 | Byte(colour.B * a) << 16 | Byte(a * (1 - light)) << 24;
    }

    /// So much of a packed colour.
    public static uint Thin(uint colour, float part) =>
        Byte((colour & 255) * part) | Byte((colour >> 8 & 255) * part) << 8 | Byte((colour >> 16 & 255) * part) << 16 | Byte((colour >> 24) * part) << 24;

    static uint Byte(float value) => (uint)Math.Clamp(value + 0.5f, 0, 255);
}
