using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

/// Quads in a row that show the same texture.
internal record struct QuadRun(Texture? Texture, int First, int Count);
