namespace Ferrowind;

/// The picture of an image, loaded whenever that shows and let go of when it hides.
public sealed class LoadedPicture : Component
{
    string? path;

    /// Loaded at once: who shows it later doesn't wait for it.
    public void Show(string? picture)
    {
        if (picture != path) Free();
        path = picture;
        Load();
    }

    protected override void OnEnable() => Load();
    protected override void OnDisable() => Free();

    void Load()
    {
        if (path != null) Object.Get<Image>()!.Sprite = Assets.Load<Sprite>(path);
    }

    void Free()
    {
        var image = Object.Get<Image>()!;
        Assets.Loosen(image.Sprite);
        image.Sprite = null;
    }
}
