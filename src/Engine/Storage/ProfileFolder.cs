namespace Ferrowind.Engine.Storage;

/// The folder that holds one player's data. Each running program has one of its own: two windows on a machine are two players.
sealed class ProfileFolder : IDisposable
{
    const int MostPrograms = 64;

    readonly FileStream claim;

    ProfileFolder(string path, FileStream claim) => (Path, this.claim) = (path, claim);

    public string Path { get; }

    /// The first player's data lies in the folder itself, that of others in "profile 2" and so on below it.
    public static ProfileFolder Take(string dataFolder)
    {
        Directory.CreateDirectory(dataFolder);
        for (int number = 1; ; number++)
        {
            string path = number == 1 ? dataFolder : System.IO.Path.Combine(dataFolder, $"profile {number}");
            Directory.CreateDirectory(path);
            try
            {
                // The system lets go of it even when the program crashes.
                return new(path, new(System.IO.Path.Combine(path, "in use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None));
            }
            catch (IOException) when (number < MostPrograms)
            {
            }
        }
    }

    public void Dispose() => claim.Dispose();
}
