using System.Collections.Concurrent;

namespace Ferrowind.Engine.Storage;

/// What befell the player's files and nobody has told him yet. Some of it happens before anybody could, and some on other threads.
sealed class FileReports(Log log)
{
    readonly ConcurrentQueue<FileReport> untold = [];
    readonly ConcurrentQueue<string> unwritten = [];

    /// The reason is for the log.
    public void Add(FileTrouble trouble, string reason, string place = "")
    {
        untold.Enqueue(new(trouble, place));
        Note(reason);
    }

    /// For the log alone.
    public void Note(string what) => unwritten.Enqueue(what);

    public bool TryTake(out FileReport report) => untold.TryDequeue(out report);

    public void WriteLog()
    {
        while (unwritten.TryDequeue(out string? reason)) log.Warning(reason);
    }
}
