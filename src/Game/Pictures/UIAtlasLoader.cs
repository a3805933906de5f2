namespace Ferrowind;

/// Fills the images of a panel from an atlas as long as the panel shows.
public class UIAtlasLoader : Component
{
    public string atlasPath = "";
    public List<ImageContainer> images = [];
    public List<ImageListContainer> imagesList = [];
    public bool dontUnloadOnDisable, dontLoadOnEnable;
    public Action? atlasLoadedAction;

    bool _isLoaded;

    public readonly record struct ImageContainer(Image image, string imageName);

    /// Several that show the same.
    public readonly record struct ImageListContainer(List<Image> imageList, string imagesName);

    public Atlas? panelAtlas { get; protected set; }

    public virtual void LoadAtlas() => InstantiateAtlas(AtlasManager.Instance.LoadAtlasAtPath(atlasPath));

    public void InstantiateAtlas(Atlas? atlas)
    {
        panelAtlas = atlas;
        AssignImages();
        _isLoaded = true;
        atlasLoadedAction?.Invoke();
    }

    public virtual void UnloadAtlas()
    {
        if (panelAtlas == null) return;
        AtlasManager.Instance.RemoveAtlas(atlasPath);
        panelAtlas = null;
        _isLoaded = false;
    }

    public void AssignImages()
    {
        if (panelAtlas == null) return;
        foreach (var (image, name) in images) panelAtlas.AssignSprite(image, name);
        foreach (var (alike, name) in imagesList)
            foreach (var image in alike) panelAtlas.AssignSprite(image, name);
    }

    protected override void OnEnable()
    {
        if (!_isLoaded && !dontLoadOnEnable) LoadAtlas();
    }

    protected override void OnDisable()
    {
        if (_isLoaded && !dontUnloadOnDisable) UnloadAtlas();
    }
}
