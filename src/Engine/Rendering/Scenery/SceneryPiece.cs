namespace Ferrowind.Engine.Rendering;

/// The triangles of a batch that one mesh renderer brought along.
internal readonly record struct SceneryPiece(MeshRenderer Renderer, int FirstIndex, int IndexCount);
