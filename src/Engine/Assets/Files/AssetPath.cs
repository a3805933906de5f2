namespace Ferrowind.Engine.Assets.Files;

/// Asset paths such as "models/rifle/fire": names joined by slashes, without an ending.
internal static class AssetPath
{
    public static string Join(string folder, string name) => folder.Length == 0 ? name : folder + "/" + name;

    public static string Folder(string path) => path[..Math.Max(0, path.LastIndexOf('/'))];

    public static string Name(string path) => path[(path.LastIndexOf('/') + 1)..];
}
