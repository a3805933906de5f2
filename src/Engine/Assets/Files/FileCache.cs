using System.Collections.Concurrent;

namespace Ferrowind.Engine.Assets.Files;

/// What was read from files. All worlds of the process share it, so it never changes; a file that was written anew is read anew.
internal static class FileCache
{
    readonly record struct Key(string File, Type Kind, float Metre);

    sealed record Entry(DateTime Written, Lazy<Hold> Content);

    static readonly ConcurrentDictionary<Key, Entry> entries = new();

    /// May be called from any thread: the first caller reads, others wait for it. A damaged file throws at every call, but is read only once.
    public static T Get<T>(string file, Func<string, T> read, float metre = 0) where T : class
    {
        var key = new Key(file, typeof(T), metre);
        var written = File.GetLastWriteTimeUtc(file);
        while (true)
        {
            var entry = entries.GetOrAdd(key, _ => new(written, new(() => new(Damaged.Guard(file, read)))));
            try
            {
                if (entry.Written == written && entry.Content.Value.Thing is T known) return known;
            }
            catch (IOException) // the disk's fault, not the file's: the next call tries again
            {
                entries.TryRemove(new(key, entry));
                throw;
            }
            entries.TryRemove(new(key, entry));
        }
    }

    /// Lets go of everything that no world uses any more.
    public static void Loosen()
    {
        foreach (var (key, entry) in entries)
        {
            if (!entry.Content.IsValueCreated) continue;
            if (entry.Content.Value.IsGone) entries.TryRemove(new(key, entry));
            else entry.Content.Value.Loosen();
        }
    }
}
