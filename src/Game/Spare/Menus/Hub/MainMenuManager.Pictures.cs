namespace Ferrowind;

public sealed partial class MainMenuManager
{
    public void LoadSprite(Image image, string path) => SpriteManager.Instance.AssignSpriteFromPath(image, path);

    public void UnloadResourceImage(Image? image)
    {
        if (image != null) SpriteManager.Instance.UnloadImageSprite(image);
    }

    public void UnloadResourceImages(Image?[] images)
    {
        foreach (var image in images) UnloadResourceImage(image);
    }
}
