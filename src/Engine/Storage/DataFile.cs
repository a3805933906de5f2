namespace Ferrowind.Engine.Storage;

/// All that the game keeps for one player, in one file: what is saved together is there together, or not at all.
sealed class DataFile : IDisposable
{
    const string FileName = "player.data";

    readonly Log log;
    readonly ProfileFolder? profile;
    readonly SafeFile? file;
    readonly Entries entries = new();
    readonly Lock writing = new();
    long changes, written;
    string? trouble;

    /// Without a folder, or with one that can't be used, all stays in memory.
    public DataFile(string? dataFolder, Log log)
    {
        this.log = log;
        if (dataFolder == null) return;
        try
        {
            profile = ProfileFolder.Take(dataFolder);
            var safe = new SafeFile(Path.Combine(profile.Path, FileName));
            entries = Read(safe);
            file = safe;
        }
        catch (Exception e) when (IsDiskTrouble(e))
        {
            trouble = $"Nothing will be saved, since the data folder can't be used: {e.Message}";
        }
    }

    public string? Folder => profile?.Path;
    public bool HasChanges => changes > Volatile.Read(ref written);

    public bool Has(string place, string key) => entries.Has(place, key);
    public string? Get(string place, string key) => entries.Get(place, key);

    public void Set(string place, string key, string value)
    {
        if (entries.Get(place, key) == value) return;
        entries.Set(place, key, value);
        changes++;
    }

    public void Remove(string place, string key)
    {
        if (entries.Remove(place, key)) changes++;
    }

    /// On the disk when this returns; throws when it can't be.
    public void Write()
    {
        if (HasChanges) Write(entries.ToString(), changes);
    }

    /// The same without an exception. Changes that can't be written stay for the next attempt.
    public void TryWrite()
    {
        if (HasChanges) TryWrite(entries.ToString(), changes);
    }

    public void WriteInBackground()
    {
        if (!HasChanges) return;
        string text = entries.ToString();
        long upTo = changes;
        Task.Run(() => TryWrite(text, upTo));
    }

    /// What went wrong at the start, when nobody could hear of it yet.
    public void ReportTrouble()
    {
        if (trouble != null) log.Warning(trouble);
        trouble = null;
    }

    public void Dispose()
    {
        TryWrite();
        lock (writing) written = long.MaxValue; // another program may take the folder now
        profile?.Dispose();
    }

    void TryWrite(string text, long upTo)
    {
        try
        {
            Write(text, upTo);
        }
        catch (Exception e) when (IsDiskTrouble(e))
        {
            log.WarningOnce($"The player's data can't be saved now: {e.Message}");
        }
    }

    void Write(string text, long upTo)
    {
        lock (writing)
        {
            if (upTo <= written) return;
            file?.Write(text);
            Volatile.Write(ref written, upTo);
        }
    }

    /// Rather all as it was before the last change than a single value lost: it may be all that the player has.
    Entries Read(SafeFile from)
    {
        var versions = from.Versions().Select(Entries.Parse).ToList();
        if (versions.Count == 0) return new();
        var best = versions.Find(version => version.IsSound) ?? versions.Find(version => version.IsWhole) ?? versions.MaxBy(version => version.Count)!;
        if (best != versions[0] || !best.IsWhole)
        {
            trouble = "The player's data was damaged: the last good version is used";
            from.PutAsideDamaged();
        }
        return best;
    }

    static bool IsDiskTrouble(Exception e) => e is IOException or UnauthorizedAccessException;
}
