namespace Ferrowind.Engine.Assets.Readers;

/// One picture in the game's list.
internal sealed class SpriteEntry
{
    public string path = "";
    public Vector4 border;
}
