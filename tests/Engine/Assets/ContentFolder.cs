/*
 * Lets a test write files into a temporary folder and open worlds on it, whose log entries gather
 * in one list; Dispose deletes the folder with all that is in it.
 */
using Ferrowind.Engine.Assets.Files;

namespace Ferrowind.Tests.Assets;

/// A content folder of its own for one test.
sealed class ContentFolder : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("ferrowind").FullName;

    public List<string> Warnings { get; } = [];

    public World Open(Action<World>? setup = null)
    {
        var world = World.Create(new() { Setup = setup ?? (_ => { }), ContentFolder = folder });
        // Entries are added whatever their kind, so a test that counts Warnings counts them all.
        world.Log.Written += entry => Warnings.Add(entry.Text);
        return world;
    }

    public string Write(string path, byte[] bytes)
    {
        string file = Path.Combine(folder, path);
        // Makes the folders in between, so a path like "built/ui/panel.png" can be written at
        // once.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, bytes);
        return file;
    }

    public string Write(string path, string text) => Write(path, System.Text.Encoding.UTF8.GetBytes(text));

    public string WritePicture(string path, int width = 1, int height = 1) =>
        Write(path, PngWriter.ToBytes(new(width, height, new byte[width * height * 4])));

    public void Dispose() => Directory.Delete(folder, recursive: true);
}
