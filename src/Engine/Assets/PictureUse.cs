using System.Runtime.CompilerServices;

namespace Ferrowind.Engine.Assets;

/// Knows which pictures an asset was made with: unloaded ones come back when something that shows them is loaded again.
internal sealed class PictureUse
{
    readonly ConditionalWeakTable<object, List<Texture>> shown = [];
    List<Texture>? making;

    /// Makes an asset and notes the pictures that are loaded for it.
    public object? Watch(Func<object?> make)
    {
        var outer = making;
        var used = making = [];
        try
        {
            var asset = make();
            if (asset != null && used.Count > 0) shown.AddOrUpdate(asset, used);
            return asset;
        }
        finally { making = outer; }
    }

    public IReadOnlyList<Texture> Of(object asset) => shown.TryGetValue(asset, out var pictures) ? pictures : [];

    public void Loaded(object asset)
    {
        if (asset is Texture picture) Wake(picture);
        else foreach (var each in Of(asset)) Wake(each);
    }

    void Wake(Texture picture)
    {
        picture.Wake();
        making?.Add(picture);
    }
}
