namespace Ferrowind.Engine.Assets.Files;

/// Where the files behind asset paths lie: written ones in the content folder, those that scripts make in its folder "built".
internal sealed class ContentFolders(string content)
{
    readonly string[] folders = [content, Path.Combine(content, "built")];

    /// The folder "content" beside the program or, in a source tree, above it.
    public static string NextTo(string program)
    {
        for (var folder = new DirectoryInfo(program); folder != null; folder = folder.Parent)
        {
            string content = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(content)) return content;
        }
        return Path.Combine(program, "content");
    }

    public bool AreThere => folders.All(Directory.Exists);

    /// The full name of a folder of written files.
    public string Folder(string name) => Path.Combine(content, name);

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
