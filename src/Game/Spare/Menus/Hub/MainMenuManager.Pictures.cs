/*
 * Loads and unloads the atlases of a match together, and gives single pictures to SpriteManager to
 * be set or freed.
 */
namespace Ferrowind;

public sealed partial class MainMenuManager
{
    // For the display of a match, its respawn screen and its scoreboard
    public UIAtlasLoader? inGamePlayAtlasLoader, inGamePlayAtlasLoader1, respawnUIAtlasLoader, scoreBoardAtlasLoader;

    /// <summary>
    /// Built anew at each read, so it follows the fields as they are now. The loops pass over an
    /// entry whose Live() gives null.
    /// </summary>
    UIAtlasLoader?[] GamePlayAtlasLoaders => [inGamePlayAtlasLoader, inGamePlayAtlasLoader1, respawnUIAtlasLoader, scoreBoardAtlasLoader];

    public void LoadGamePlayAtlases()
    {
        foreach (var loader in GamePlayAtlasLoaders) loader.Live()?.LoadAtlas();
    }

    public void UnloadGamePlayAtlases()
    {
        foreach (var loader in GamePlayAtlasLoaders) loader.Live()?.UnloadAtlas();
    }

    public void LoadSprite(Image image, string path) => SpriteManager.Instance.AssignSpriteFromPath(image, path);

    public void UnloadResourceImage(Image? image)
    {
        // A null is passed over here, so UnloadResourceImages accepts arrays with gaps.
        if (image != null) SpriteManager.Instance.UnloadImageSprite(image);
    }

    public void UnloadResourceImages(Image?[] images)
    {
        foreach (var image in images) UnloadResourceImage(image);
    }
}
