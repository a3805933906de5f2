/*
 * Makes textures from picture files through the file cache, and has their pixels decoded early
 * only when the stage has a display to show them.
 */
using Ferrowind.Engine.Assets.Files;

namespace Ferrowind.Engine.Assets.Readers;

internal sealed class TextureReader(World world, ContentFolders content) : IAssetReader
{
    const string Ending = ".png";

    bool HasWindow => world.Stage.Display != null;

    public void Prepare(string path)
    {
        if (content.Find(path, Ending) is not { } file) return;
        var picture = FileCache.Get(file, PictureFile.Open);
        if (HasWindow) picture.Pixels();
    }

    public object? Make(string path)
    {
        if (content.Find(path, Ending) is not { } file) return null;
        // The log goes along because pixels are decoded later, perhaps on another thread, and
        // damage to them shows only then.
        var texture = new Texture(AssetPath.Name(path), FileCache.Get(file, PictureFile.Open), world.Log.WarningOnce);
        // Without a display the pixels wait until something asks for them.
        if (HasWindow) texture.Prefetch();
        return texture;
    }

    public IEnumerable<string> In(string folder) => content.In(folder, Ending);
}
