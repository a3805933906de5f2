using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

/// Stands on the root of what never moves, an arena above all. Its meshes may be hidden, but keep their places; their vertex
/// colours hold baked light, and the display draws them merged.
public sealed class Scenery : Component
{
    /// The asset path of the table that tells what can be seen from where; without that file everything counts as visible.
    public string Sight = "";

    [NotCopied] SceneryBatch[]? batches;
    [NotCopied] SightTable? sight;
    [NotCopied] bool hasLookedForSight;

    internal SceneryBatch[] Batches => batches ??= [.. new SceneryMerger(Transform).Merge()];

    /// From then on its pieces aren't drawn by themselves.
    internal void Merge() => _ = Batches;

    /// A bit for each batch that may be seen from a place; empty when all may.
    internal ReadOnlySpan<byte> SeenFrom(Vector3 eye)
    {
        if (!hasLookedForSight) FindSight();
        return sight == null ? [] : sight.SeenFrom(eye, Batches.Length);
    }

    protected override void OnEnable() => World.Stage.Sceneries.Add(this);
    protected override void OnDisable() => World.Stage.Sceneries.Remove(this);

    void FindSight()
    {
        hasLookedForSight = true;
        if (Sight.Length == 0 || Assets.Content.Find(Sight, ".json") == null) return;
        sight = Assets.Load<SightTable>(Sight);
        if (sight == null || sight.Fits(Batches)) return;
        World.Log.Warning($"{Sight} belongs to another state of the arena: all of it is drawn. Start the game with --look-around to make it anew.", this);
        sight = null;
    }
}
