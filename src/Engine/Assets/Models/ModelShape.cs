namespace Ferrowind.Engine.Assets.Models;

/// A mesh that a node shows, with the materials of its parts; Bones are the nodes that move it.
internal sealed record ModelShape(int Mesh, string[] Materials, int[] Bones);
