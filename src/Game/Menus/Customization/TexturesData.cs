namespace Ferrowind;

public struct TexturesData
{
    public int textureId;

    /// In diamonds.
    public int texturePrice;
}
