namespace Ferrowind.Engine.Rendering;

/// A triangle's corner: where it is, and the vertex of the detailed mesh whose texture place and normal it shows. The two part when a seam moves.
internal readonly record struct CoarseCorner(int Place, int Look);
