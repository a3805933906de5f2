namespace Ferrowind;

/// Many small pictures in one, and the images that show them.
public sealed partial class Atlas(string path)
{
    readonly HashSet<Image> m_atlasReferences = [];
    Texture? picture;
    bool isEmpty;

    /// Whoever still holds it gets a new one by its path.
    public bool IsDestroyed { get; private set; }

    /// None for a name that the atlas lacks, and for any once it was cleaned up.
    public Sprite? GetSprite(string zSpriteName) => isEmpty ? null : World.Current.Assets.Load<Sprite>($"{path}/{zSpriteName}");

    /// For images that the caller clears itself.
    public Sprite? GetSpriteImageRegistrationNotRequired(string zSpriteName)
    {
        var sprite = GetSprite(zSpriteName);
        picture ??= sprite?.Texture;
        return sprite;
    }

    public void AssignSprite(Image image, string zSpriteName) => SetSprite(image, zSpriteName);

    public void SetSprite(Image image, string zSpriteName)
    {
        image.Sprite = GetSprite(zSpriteName);
        RegisterImageForLoadedSprite(image);
    }

    /// For an image that shows a picture of this atlas already.
    public void RegisterImageForLoadedSprite(Image image)
    {
        m_atlasReferences.Add(image);
        picture ??= image.Sprite?.Texture;
    }

    /// Takes the pictures from all images and frees their memory.
    public void CleanUp()
    {
        foreach (var image in m_atlasReferences) image.Sprite = null;
        m_atlasReferences.Clear();
        World.Current.Assets.Unload(picture);
        picture = null;
        isEmpty = true;
    }

    public void DestroyAtlas()
    {
        CleanUp();
        IsDestroyed = true;
    }
}
