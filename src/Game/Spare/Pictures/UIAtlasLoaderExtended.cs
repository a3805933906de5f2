namespace Ferrowind;

/// Borrows the atlas of another panel while that one shows.
public sealed class UIAtlasLoaderExtended : UIAtlasLoader
{
    public UIAtlasLoader? AtlasLoader;
    public bool unloadOnDisable = true;

    public override void LoadAtlas()
    {
        if (AtlasLoader == null || !AtlasLoader.Object.ActiveInHierarchy || AtlasLoader.panelAtlas == null)
        {
            base.LoadAtlas();
            return;
        }
        (panelAtlas, atlasPath) = (AtlasLoader.panelAtlas, AtlasLoader.atlasPath);
        AssignImages();
    }

    public override void UnloadAtlas()
    {
        if (unloadOnDisable) base.UnloadAtlas();
    }
}
