namespace Ferrowind.Tests;

sealed class TemporaryFolder : IDisposable
{
    public string Path { get; } = Directory.CreateTempSubdirectory("ferrowind-").FullName;

    public string File(string name) => System.IO.Path.Combine(Path, name);

    /// What would be left if the program were killed now.
    public TemporaryFolder CopyProfile()
    {
        while (true)
        {
            var copy = new TemporaryFolder();
            if (TryCopyProfile(copy)) return copy;
            copy.Dispose();
        }
    }

    public void Dispose() => Directory.Delete(Path, recursive: true);

    /// A write in the background moves the files while it ends: then they are copied once more.
    bool TryCopyProfile(TemporaryFolder to)
    {
        try
        {
            foreach (string file in Directory.GetFiles(Path).Where(file => file.Contains(".data") || file.Contains(".key")))
                System.IO.File.Copy(file, to.File(System.IO.Path.GetFileName(file)));
            return true;
        }
        catch (FileNotFoundException) { return false; }
    }
}
