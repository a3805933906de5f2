using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

/// The baked light of an arena's open space, for what moves through it. The picture holds two squares seen from above:
/// the ground floor and below it the upper floor, each as wide as the arena; a colour is the root of the light.
public sealed class LightProbe(Texture picture, float arenaWidth)
{
    const float UpperFloorBegins = 4.5f, UpperFloorFull = 7;

    byte[]? pixels;

    /// Red, green and blue light from all around at a place.
    internal Vector3 At(Vector3 place)
    {
        pixels ??= picture.Pixels() ?? [];
        if (pixels.Length == 0) return Vector3.One;
        float upper = Math.Clamp((place.Y - UpperFloorBegins) / (UpperFloorFull - UpperFloorBegins), 0, 1);
        // The picture was made in the models' own space, whose x runs the other way.
        float column = (0.5f - place.X / arenaWidth) * picture.Width - 0.5f;
        float row = (0.5f + place.Z / arenaWidth) * picture.Width - 0.5f;
        var ground = Blend(column, row, 0);
        return upper <= 0 ? ground : Vector3.Lerp(ground, Blend(column, row, picture.Height / 2), upper);
    }

    Vector3 Blend(float column, float row, int firstRow)
    {
        int last = picture.Width - 1;
        column = Math.Clamp(column, 0, last);
        row = Math.Clamp(row, 0, last);
        int x = Math.Min((int)column, last - 1), y = Math.Min((int)row, last - 1);
        var near = Vector3.Lerp(Light(x, firstRow + y), Light(x + 1, firstRow + y), column - x);
        var far = Vector3.Lerp(Light(x, firstRow + y + 1), Light(x + 1, firstRow + y + 1), column - x);
        return Vector3.Lerp(near, far, row - y);
    }

    Vector3 Light(int x, int y)
    {
        int at = (y * picture.Width + x) * 4;
        var root = new Vector3(pixels![at], pixels[at + 1], pixels[at + 2]) / 255;
        return root * root;
    }
}
