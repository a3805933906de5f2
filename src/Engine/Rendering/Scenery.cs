using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

/// Stands on the root of what never moves, an arena above all. Its meshes may be hidden, but keep their places; their vertex
/// colours hold baked light, and the display draws them merged.
public sealed class Scenery : Component
{
    /// What can be seen from where, made beside the arena's model; without it everything counts as visible.
    public SightTable? Sight;

    [NotCopied] SceneryBatch[]? batches;

    internal SceneryBatch[] Batches => batches ??= [.. new SceneryMerger(Transform).Merge()];

    protected override void OnEnable() => World.Stage.Sceneries.Add(this);
    protected override void OnDisable() => World.Stage.Sceneries.Remove(this);
}
