using Raylib_cs;

namespace Ferrowind.Engine.Hosting;

/// Saves what the window shows.
internal static class Picture
{
    public static void Save(string file)
    {
        string path = Path.GetFullPath(file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var image = Raylib.LoadImageFromScreen();
        Raylib.ExportImage(image, path);
        Raylib.UnloadImage(image);
    }
}
