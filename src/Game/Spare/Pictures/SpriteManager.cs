namespace Ferrowind;

/// Shares single pictures among the images that show them, and knows which image shows which.
public sealed class SpriteManager
{
    const string Silhouettes = "MaskGun";

    static readonly WorldValue<SpriteManager> instance = new(() => new());

    readonly UseCounts<Sprite> sprites = new(path => World.Current.Assets.Load<Sprite>(path),
        sprite => World.Current.Assets.Unload(sprite.Texture), sprite => sprite.Texture.IsUnloaded);
    readonly Dictionary<Image, string> shown = [];

    SpriteManager() => LoadAllSpritesFromFolder(Silhouettes);

    public static SpriteManager Instance => instance.Value;

    /// Takes one use of it, which RemoveSprite gives back.
    public Sprite? LoadSpriteAtPath(string spritePath) => sprites.Take(spritePath);

    public void RemoveSprite(string spritePath) => sprites.Release(spritePath);

    /// Takes the place of what the image has shown. That is only let go of when no other image shows it.
    public void AssignSpriteFromPath(Image img, string path)
    {
        if (shown.Remove(img, out string? old) && !shown.ContainsValue(old)) RemoveSprite(old);
        img.Sprite = LoadSpriteAtPath(path);
        shown[img] = path;
    }

    public void UnloadImageSprite(Image img)
    {
        if (!shown.Remove(img, out string? path)) return;
        img.Sprite = null;
        RemoveSprite(path);
    }

    /// Ahead of use.
    public void LoadAllSpritesFromFolder(string folder)
    {
        foreach (var sprite in World.Current.Assets.LoadAll<Sprite>(folder)) sprites.Keep($"{folder}/{sprite.Name}", sprite);
    }
}
