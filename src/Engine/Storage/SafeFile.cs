using System.Text;

namespace Ferrowind.Engine.Storage;

/// A text file that no crash and no full disk can spoil: a new version is whole on the disk before it takes the place of the old one,
/// which stays beside it.
sealed class SafeFile(string path)
{
    readonly string fresh = path + ".new", previous = path + ".previous";

    public IEnumerable<string> Files => [path, previous];

    /// What there is, newest first; null for what can't be read.
    public IEnumerable<string?> Versions() => Files.Where(Path.Exists).Select(HeldFile.Read);

    /// Only the older version is there.
    public bool HasLostNewest => !Path.Exists(path) && Path.Exists(previous);

    /// What was written but has not taken its place: the program was ended meanwhile, or another one held the old file.
    public string? Unfinished => File.Exists(fresh) ? HeldFile.Read(fresh) : null;

    /// A folder lies where each new version begins.
    public string? Obstacle => Directory.Exists(fresh) ? fresh : null;

    public void Write(string text)
    {
        try
        {
            using var stream = new FileStream(fresh, FileMode.Create, FileAccess.Write);
            stream.Write(Encoding.Latin1.GetBytes(text));
            stream.Flush(flushToDisk: true);
        }
        catch
        {
            File.Delete(fresh);
            throw;
        }
        Finish();
    }

    public void Finish()
    {
        if (File.Exists(path)) File.Move(path, previous, overwrite: true);
        File.Move(fresh, path);
    }
}
