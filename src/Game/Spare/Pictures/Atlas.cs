namespace Ferrowind;

public sealed partial class Atlas
{
    public void RemoveSprite(Image image) => DeleteSprite(image);

    public void DeleteSprite(Image image)
    {
        if (m_atlasReferences.Remove(image)) image.Sprite = null;
    }
}
