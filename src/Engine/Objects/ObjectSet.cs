namespace Ferrowind.Engine;

/// All objects of a world in order of creation.
internal sealed class ObjectSet
{
    readonly List<SceneObject> all = [];
    int lastId;
    bool hasDestroyed;

    public List<Transform> Roots { get; } = [];

    public int NextId() => ++lastId;
    public void Add(SceneObject o) => all.Add(o);
    public void NoteDestroyed() => hasDestroyed = true;

    public void ForgetDestroyed()
    {
        if (hasDestroyed) all.RemoveAll(static o => o.IsDestroyed);
        hasDestroyed = false;
    }

    public void Pause(bool paused)
    {
        foreach (var o in all.ToArray()) o.Tell(Component.Paused, paused);
    }

    // Look-ups see active objects only.

    public SceneObject? Find(string name)
    {
        foreach (var o in all)
            if (o.ActiveInHierarchy && o.Name == name) return o;
        return null;
    }

    public SceneObject? FindTag(string tag)
    {
        foreach (var o in all)
            if (o.ActiveInHierarchy && o.Tag == tag) return o;
        return null;
    }

    public T? First<T>() where T : class
    {
        foreach (var o in all)
            if (o.ActiveInHierarchy && o.Get<T>() is { } found) return found;
        return null;
    }

    /// Hidden ones included.
    public List<T> All<T>() where T : class
    {
        var found = new List<T>();
        foreach (var o in all)
            if (!o.Root.IsTemplate && o.Get<T>() is { } match) found.Add(match);
        return found;
    }

    public bool HasRoot(string name)
    {
        foreach (var root in Roots)
            if (!root.Object.IsTemplate && root.Name == name) return true;
        return false;
    }
}
