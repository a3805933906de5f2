namespace Ferrowind.Engine.Storage;

/// The folder that holds one player's data. Each running program has one of its own: two windows on a machine are two players.
sealed class ProfileFolder : IDisposable
{
    const int MostPrograms = 64;
    const string Mark = "in use";

    readonly FileStream? claim;

    ProfileFolder(string path, bool isFirst, FileStream? claim) => (Path, IsFirst, this.claim) = (path, isFirst, claim);

    public string Path { get; }
    public bool IsFirst { get; }

    /// The first player's data lies in the folder itself, that of others in "profile 2" and so on below it.
    public static ProfileFolder Take(string dataFolder)
    {
        for (int number = 1; number <= MostPrograms; number++)
            if (TryTake(dataFolder, number) is { } free) return free;
        throw new IOException($"{MostPrograms} programs use it already");
    }

    /// Null while another program plays there.
    public static ProfileFolder? TryTake(string dataFolder, int number = 1)
    {
        string path = number == 1 ? dataFolder : System.IO.Path.Combine(dataFolder, $"profile {number}"), mark = System.IO.Path.Combine(path, Mark);
        Directory.CreateDirectory(path);
        try
        {
            if (LeadsNowhere(mark)) File.Delete(mark);
            // The system lets go of it even when the program crashes.
            return new(path, number == 1, new(mark, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
        }
        catch (IOException e) when (HeldFile.Means(e)) { return null; }
        // A full or protected disk takes no mark, but what lies there can be read all the same.
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { return new(path, number == 1, null); }
    }

    static bool LeadsNowhere(string link) =>
        new FileInfo(link).LinkTarget != null && !File.Exists(File.ResolveLinkTarget(link, returnFinalTarget: true)?.FullName);

    public void Dispose() => claim?.Dispose();
}
