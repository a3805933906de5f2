namespace Ferrowind;

/// Fills the images of a panel from an atlas as long as the panel shows.
public class UIAtlasLoader : Component
{
    public string atlasPath = "";
    public List<ImageContainer> images = [];
    public bool dontUnloadOnDisable, dontLoadOnEnable;
    public Action? atlasLoadedAction;

    bool _isLoaded;

    public readonly record struct ImageContainer(Image image, string imageName);

    public Atlas? panelAtlas { get; protected set; }

    public virtual void LoadAtlas()
    {
        panelAtlas = AtlasManager.Instance.LoadAtlasAtPath(atlasPath);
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
        foreach (var (image, name) in images) panelAtlas?.AssignSprite(image, name);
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
