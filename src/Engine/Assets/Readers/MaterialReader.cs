using Ferrowind.Engine.Rendering;

namespace Ferrowind.Engine.Assets.Readers;

/// Materials have no files: the game provides them, and what it leaves out is a plain surface with the picture of the same path.
internal sealed class MaterialReader(AssetStore store) : IAssetReader
{
    const string GlowEnding = "_glow", ClearEnding = "_clear";
    const float Glow = 1.4f;

    public void Prepare(string path) => store.ReaderOf<Texture>().Prepare(PictureOf(path));

    public object? Make(string path)
    {
        if (store.Provided<Material>(path) is { } provided) return provided;
        if (store.Get<Texture>(PictureOf(path)) is not { } picture) return null;
        var material = new Material { Name = Files.AssetPath.Name(path), Texture = picture, Transparent = path.EndsWith(ClearEnding) };
        if (path.EndsWith(GlowEnding)) material.Set("_EmissionColor", new Colour(Glow, Glow, Glow));
        return material;
    }

    public IEnumerable<string> In(string folder) => store.ReaderOf<Texture>().In(folder);

    /// Surfaces that shine or let others through take their colours from the picture of the plain ones.
    static string PictureOf(string path) =>
        path.EndsWith(GlowEnding) ? path[..^GlowEnding.Length] : path.EndsWith(ClearEnding) ? path[..^ClearEnding.Length] : path;
}
