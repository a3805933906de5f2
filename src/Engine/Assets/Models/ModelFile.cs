namespace Ferrowind.Engine.Assets.Models;

/// What a model file holds, in the game's space and units. Parents come before their children, the root first.
internal sealed record ModelFile(ModelNode[] Nodes, Mesh[] Meshes, Clip[] Clips, string? RootExtras);
