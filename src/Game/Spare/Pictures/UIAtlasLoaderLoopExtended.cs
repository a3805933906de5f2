namespace Ferrowind;

/// Borrows the atlases of another panel while that one shows. Whichever hides first gives them back for both.
public sealed class UIAtlasLoaderLoopExtended : UIAtlasLoaderLoop
{
    public UIAtlasLoaderLoop? UiAtlasLoaderLoop;

    public override void LoadAtlas()
    {
        if (UiAtlasLoaderLoop == null || !UiAtlasLoaderLoop.Object.ActiveInHierarchy || UiAtlasLoaderLoop.atlases.Count == 0)
        {
            base.LoadAtlas();
            return;
        }
        atlases = UiAtlasLoaderLoop.atlases;
        AssignImages();
    }
}
