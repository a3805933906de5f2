namespace Ferrowind.Engine.Assets.Models;

/// What a model file holds, in the game's space and units. Parents come before their children, the root first.
internal sealed record ModelFile(ModelNode[] Nodes, Mesh[] Meshes, Clip[] Clips, string? RootExtras);

internal sealed record ModelNode(string Name, int Parent, Pose Pose, ModelShape? Shape);

/// A mesh that a node shows, with the materials of its parts; Bones are the nodes that move it.
internal sealed record ModelShape(int Mesh, string[] Materials, int[] Bones);
