namespace Ferrowind.Engine.Rendering.Device;

/// Finds the batches of scenery that a view needs, in full or in coarse detail.
internal sealed class ScenerySource(SceneryStore store, SunShadows shadows)
{
    public void Add(Scenery scenery, CameraView view, Quality quality, List<Surface> to)
    {
        var seen = scenery.SeenFrom(view.Eye);
        for (int i = 0; i < scenery.Batches.Length; i++)
        {
            var batch = scenery.Batches[i];
            bool isHidden = !seen.IsEmpty && (seen[i / 8] >> i % 8 & 1) == 0;
            if (!isHidden && view.Sees(batch.Layer, batch.Box)) Add(batch, view.Eye, quality, to);
        }
    }

    /// Uploads all of it, and orders the simpler versions.
    public void Prepare(Scenery scenery)
    {
        foreach (var batch in scenery.Batches)
        {
            store.Of(batch);
            store.CoarseOf(batch);
        }
    }

    void Add(SceneryBatch batch, Vector3 eye, Quality quality, List<Surface> to)
    {
        var surface = new Surface { Material = batch.Material, Around = Vector3.One, Distance = Vector3.Distance(eye, batch.Box.Centre) };
        surface.IsInMovingShadows = shadows.MovingReach(batch.Box);

        var shown = batch.Shown();
        if (batch.Box.Distance(eye) > quality.FullSceneryWithin && batch.IsWhole && store.CoarseOf(batch) is { } coarse)
        {
            to.Add(surface with { Mesh = coarse.Mesh, Count = coarse.Triangles * 3 });
            return;
        }
        surface.Mesh = store.Of(batch);
        foreach (var (first, count) in shown) to.Add(surface with { First = first, Count = count });
    }
}
