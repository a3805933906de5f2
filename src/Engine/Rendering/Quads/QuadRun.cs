using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

/// Quads in a row that show the same texture. Wide ones cover much of the view.
internal record struct QuadRun(Texture? Texture, bool IsWide, int First, int Count);
