namespace Ferrowind;

/// Shows one picture as long as its object shows.
public sealed class UIBorderSpriteLoad : Component
{
    public Image? image;
    public string path = "UI/seperator";

    protected override void OnEnable()
    {
        if (image != null) SpriteManager.Instance.AssignSpriteFromPath(image, path);
    }

    protected override void OnDisable()
    {
        if (image != null) SpriteManager.Instance.UnloadImageSprite(image);
    }
}
