namespace Ferrowind;

/// Things that are loaded by path and stay as long as somebody uses them. What somebody else has freed meanwhile is lost:
/// the next one who asks for it gets none, and who asks after him a new one.
sealed class UseCounts<T>(Func<string, T?> load, Action<T> free, Func<T, bool> isLost) where T : class
{
    readonly Dictionary<string, (T Thing, int Users)> inUse = [];

    public T? Find(string path) => inUse.TryGetValue(path, out var use) ? use.Thing : null;

    /// One user more. What can't be loaded has none.
    public T? Take(string path)
    {
        if (Forget(path) || (Find(path) ?? load(path)) is not { } thing) return null;
        inUse[path] = (thing, UsersOf(path) + 1);
        return thing;
    }

    /// Loaded ahead: it goes with the first who has used it and is the last.
    public void Keep(string path, T thing) => inUse.TryAdd(path, (thing, 0));

    public void Release(string path)
    {
        if (Forget(path) || Find(path) is not { } thing) return;
        int left = UsersOf(path) - 1;
        if (left > 0) inUse[path] = (thing, left);
        else
        {
            inUse.Remove(path);
            free(thing);
        }
    }

    /// Frees nothing.
    public void Clear() => inUse.Clear();

    /// Whether it was there but is lost.
    bool Forget(string path) => Find(path) is { } thing && isLost(thing) && inUse.Remove(path);

    int UsersOf(string path) => inUse.GetValueOrDefault(path).Users;
}
