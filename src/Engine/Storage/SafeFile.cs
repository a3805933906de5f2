using System.Text;

namespace Ferrowind.Engine.Storage;

/// A text file that no crash and no full disk can spoil: a new version is whole on the disk before it takes the place of the old one,
/// which stays beside it.
sealed class SafeFile(string path)
{
    readonly string fresh = path + ".new", previous = path + ".previous", damaged = path + ".damaged";

    /// What there is, newest first.
    public IEnumerable<string> Versions() => new[] { path, previous }.Where(File.Exists).Select(file => File.ReadAllText(file, Encoding.Latin1));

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
        if (File.Exists(path)) File.Move(path, previous, overwrite: true);
        File.Move(fresh, path);
    }

    /// So that a damaged file never takes the place of the good one before it.
    public void PutAsideDamaged()
    {
        if (File.Exists(path)) File.Move(path, damaged, overwrite: true);
    }
}
