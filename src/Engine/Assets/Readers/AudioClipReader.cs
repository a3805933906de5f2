/*
 * Makes audio clips from sound files, of which it reads only the header here, for the length;
 * Prepare asks the file cache for the same header ahead of Make.
 */
using Ferrowind.Engine.Assets.Files;

namespace Ferrowind.Engine.Assets.Readers;

internal sealed class AudioClipReader(ContentFolders content) : IAssetReader
{
    static readonly string[] endings = [".wav", ".ogg"];

    public void Prepare(string path)
    {
        if (content.Find(path, endings) is { } file) FileCache.Get(file, SoundHeader.Read);
    }

    public object? Make(string path)
    {
        if (content.Find(path, endings) is not { } file) return null;
        // The clip gets the file's name to play from, not its sound.
        return new AudioClip(file, FileCache.Get(file, SoundHeader.Read).Length) { Name = AssetPath.Name(path) };
    }

    public IEnumerable<string> In(string folder) => content.In(folder, endings);
}
