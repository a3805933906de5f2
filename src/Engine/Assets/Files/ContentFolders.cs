namespace Ferrowind.Engine.Assets.Files;

/// Where the files behind asset paths lie: written ones in the content folder, those that scripts make in its folder "built".
internal sealed class ContentFolders(string content)
{
    readonly string[] folders = [content, Path.Combine(content, "built")];

    /// The full name of the first file with this path and one of these endings.
    public string? Find(string path, params ReadOnlySpan<string> endings)
    {
        foreach (string folder in folders)
        {
            foreach (string ending in endings)
            {
                string file = Path.Combine(folder, path + ending);
                if (File.Exists(file)) return file;
            }
        }
        return null;
    }

    /// The asset paths of all files with one of these endings that lie directly in a folder, in alphabetical order.
    public IEnumerable<string> In(string folder, params string[] endings) => folders
        .Select(each => Path.Combine(each, folder))
        .Where(Directory.Exists)
        .SelectMany(Directory.EnumerateFiles)
        .Where(file => endings.Contains(Path.GetExtension(file)))
        .Select(file => AssetPath.Join(folder, Path.GetFileNameWithoutExtension(file)))
        .Distinct()
        .Order(StringComparer.Ordinal);
}
