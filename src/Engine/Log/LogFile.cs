namespace Ferrowind.Engine;

/// Keeps the log beside the player's data, for whoever has to find out what went wrong.
sealed class LogFile(Func<string?> folder)
{
    const string Name = "log.txt";
    const int Longest = 1 << 20;

    readonly Lock writing = new();
    string? begun;

    public void Write(LogEntry entry)
    {
        if (folder() is not { } place) return;
        string file = Path.Combine(place, Name), time = TimeProvider.System.GetUtcNow().ToString("u");
        lock (writing)
        {
            try
            {
                if (begun != file && new FileInfo(file) is { Exists: true, Length: > Longest / 2 }) File.Delete(file);
                begun = file;
                if (new FileInfo(file) is not { Exists: true, Length: > Longest }) File.AppendAllText(file, $"{time} {entry}\n");
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException) { } // a full disk is told elsewhere
        }
    }
}
