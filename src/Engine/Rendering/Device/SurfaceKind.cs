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
    /// Only depth, for a shadow map.
    Shadow = 8,
    /// A plain hull around the thing.
    Outline = 16,
    /// Shadows of moving things may fall on it.
    MovingShadows = 32,
    /// The sun never reaches it.
    Shaded = 64,
    /// So near that it shows its grain.
    Grained = 128,
}
