namespace Ferrowind.Engine.Assets.Models;

/// One object of a model; its shape is what it shows, if anything.
internal sealed record ModelNode(string Name, int Parent, Pose Pose, ModelShape? Shape);
