namespace Ferrowind.Engine.Rendering.Device;

/// What a surface's shader has to do; with none of these it lights triangles that already stand in the world.
[Flags]
internal enum SurfaceKind
{
    None = 0,
    /// Moved by bones, or by one matrix.
    Skin = 1, Placed = 2,
    /// Holes where the texture is clear.
    Holes = 4,
    Unlit = 8,
    /// Only depth, for a shadow map.
    Shadow = 16,
    /// A plain hull around the thing.
    Outline = 32,
    /// Lamps or the shadows of moving things reach it.
    Lamps = 64, MovingShadows = 128,
}
