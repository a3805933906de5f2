using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

/// The baked light of an arena's open space, for what moves through it. The picture holds two squares seen from above, each as wide
/// as the arena: the lowest floor of every place, and below it the highest. A colour is the root of the light, its opacity tells
/// how high that floor lies.
public sealed class LightProbe(Texture picture, float arenaWidth)
{
    const float Lowest = -4, Step = 0.2f;        // the height that an opacity stands for
    const float LeavingFloor = 0.4f, Arriving = 0.9f; // parts of the way from one floor to the other

    byte[]? pixels;

    /// Red, green and blue light from all around at a place.
    internal Vector3 At(Vector3 place)
    {
        pixels ??= picture.Pixels() ?? [];
        if (pixels.Length == 0) return Vector3.One;
        // The picture was made in the models' own space, whose x runs the other way.
        int last = picture.Width - 1;
        float column = Math.Clamp((0.5f - place.X / arenaWidth) * picture.Width - 0.5f, 0, last);
        float row = Math.Clamp((0.5f + place.Z / arenaWidth) * picture.Width - 0.5f, 0, last);
        int x = Math.Min((int)column, last - 1), y = Math.Min((int)row, last - 1);
        var near = Vector3.Lerp(Light(x, y, place.Y), Light(x + 1, y, place.Y), column - x);
        var far = Vector3.Lerp(Light(x, y + 1, place.Y), Light(x + 1, y + 1, place.Y), column - x);
        return Vector3.Lerp(near, far, row - y);
    }

    Vector3 Light(int x, int y, float height)
    {
        var (low, floor) = Read(x, y);
        var (high, roof) = Read(x, y + picture.Height / 2);
        float part = (height - floor) / MathF.Max(roof - floor, Step);
        return Vector3.Lerp(low, high, Math.Clamp((part - LeavingFloor) / (Arriving - LeavingFloor), 0, 1));
    }

    (Vector3 Light, float Height) Read(int x, int y)
    {
        int at = (y * picture.Width + x) * 4;
        var root = new Vector3(pixels![at], pixels[at + 1], pixels[at + 2]) / 255;
        return (root * root, Lowest + pixels[at + 3] * Step);
    }
}
