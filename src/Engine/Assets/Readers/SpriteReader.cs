/*
 * Makes sprites from the store's textures. A list of pictures decides whether a path means a place
 * in an atlas or a whole picture, and which borders it gets.
 */
using Ferrowind.Engine.Assets.Files;

namespace Ferrowind.Engine.Assets.Readers;

/// A sprite is a whole picture or one of an atlas.
internal sealed class SpriteReader(AssetStore store) : IAssetReader
{
    const string ListPath = "data/sprites";

    SpriteList? list;

    /// <summary>
    /// Looked up once, at the first need. Without a list an empty one serves, so that each sprite
    /// is a whole picture without borders.
    /// </summary>
    SpriteList List => list ??= store.Find<SpriteList>(ListPath) ?? new();

    public void Prepare(string path) => store.ReaderOf<Texture>().Prepare(path);

    public object? Make(string path)
    {
        string name = AssetPath.Name(path);
        var atlas = List.Atlas(AssetPath.Folder(path));
        // A name that the atlas doesn't list is looked for as a picture of its own.
        if (atlas?.sprites.ContainsKey(name) != true) atlas = null;
        if (store.Get<Texture>(atlas?.path ?? path) is not { } picture) return null;
        return atlas == null
            ? new Sprite(picture, new(0, 0, picture.Width, picture.Height)) { Name = name, Border = List.BorderOf(path) }
            : new Sprite(picture, atlas.AreaOf(name, picture.Width)) { Name = name, Border = atlas.borders.GetValueOrDefault(name) };
    }

    public IEnumerable<string> In(string folder) =>
        List.Atlas(folder)?.sprites.Keys.Select(name => AssetPath.Join(folder, name)) ?? store.ReaderOf<Texture>().In(folder);
}
