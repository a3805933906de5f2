namespace Ferrowind.Engine.Assets;

/// Lends copies of templates and takes them back, so that shots and list rows need no new objects.
public sealed class Pool
{
    const string Preloading = "preload a pool";

    readonly World world;
    readonly Dictionary<SceneObject, List<SceneObject>> free = []; // by template
    readonly Dictionary<SceneObject, SceneObject> lent = [];       // template of each copy in use

    internal Pool(World world) => this.world = world;

    /// A free copy or a new one, placed and only then activated. A used one still holds the values of its last use.
    public SceneObject Spawn(SceneObject template, Vector3 position, Quaternion rotation, Transform? parent = null)
    {
        if (TakeFree(template) is not { } copy) return SpawnNew(template, position, rotation, parent);
        copy.Transform.SetParent(parent, keepWorld: false);
        copy.Transform.Position = position;
        copy.Transform.Rotation = rotation;
        copy.Transform.LocalScale = template.Transform.LocalScale;
        return Lend(template, copy);
    }

    // By itself, because what a lambda captures is allocated as its method begins, needed or not.
    SceneObject SpawnNew(SceneObject template, Vector3 position, Quaternion rotation, Transform? parent) =>
        SceneObject.Build(() => Lend(template, template.Copy(position, rotation, parent)));

    /// Hides the copy and leaves it under its parent until it is needed again.
    public void Despawn(SceneObject? copy)
    {
        if (copy == null || !lent.Remove(copy, out var template)) return;
        copy.Active = false; // before it counts as free: whoever hears of it may spawn at once
        free[template].Add(copy);
    }

    /// How many copies are in use.
    public int Out(SceneObject template) => lent.Count(pair => pair.Value == template && !pair.Key.IsDestroyed);

    /// Whether there is any copy, free or in use.
    public bool Knows(SceneObject template) =>
        free.TryGetValue(template, out var copies) && copies.Exists(copy => !copy.IsDestroyed) || Out(template) > 0;

    /// Makes free copies, spread over a number of frames.
    public void Preload(SceneObject template, int count, int frames) =>
        world.Routines.Run(Fill(template, count, Math.Max(1, frames)), tag: Preloading);

    /// When a scene has gone: its copies went with it, and what it still wanted is no longer needed.
    internal void ForgetScene()
    {
        world.Routines.StopTag(Preloading);
        foreach (var copy in lent.Keys.Where(copy => copy.IsDestroyed).ToArray()) lent.Remove(copy);
        foreach (var (template, copies) in free)
        {
            copies.RemoveAll(copy => copy.IsDestroyed);
            if (copies.Count == 0 && Out(template) == 0) free.Remove(template);
        }
    }

    SceneObject? TakeFree(SceneObject template)
    {
        if (!free.TryGetValue(template, out var copies)) free[template] = copies = [];
        while (copies.Count > 0)
        {
            var copy = copies[^1];
            copies.RemoveAt(copies.Count - 1);
            if (!copy.IsDestroyed && !copy.IsDoomed) return copy;
        }
        return null;
    }

    SceneObject Lend(SceneObject template, SceneObject copy)
    {
        lent[copy] = template;
        copy.Active = true;
        return copy;
    }

    IEnumerator<Wait> Fill(SceneObject template, int count, int frames)
    {
        for (int frame = 1, made = 0; frame <= frames && template != null; frame++)
        {
            for (; made < count * frame / frames; made++) AddFree(template);
            yield return Wait.NextFrame;
        }
    }

    void AddFree(SceneObject template)
    {
        if (!free.TryGetValue(template, out var copies)) free[template] = copies = [];
        copies.Add(SceneObject.Build(() =>
        {
            var copy = template.Copy();
            copy.Active = false;
            return copy;
        }));
    }
}
