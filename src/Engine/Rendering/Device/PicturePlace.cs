namespace Ferrowind.Engine.Rendering.Device;

/// Where a flat picture lies in the graphics memory: a texture and the part of it, 0 to 1.
internal readonly record struct PicturePlace(uint Texture, Vector2 Origin, Vector2 Scale)
{
    public Vector2 Map(Vector2 uv) => Origin + uv * Scale;
}
