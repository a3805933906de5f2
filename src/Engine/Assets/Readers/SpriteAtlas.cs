namespace Ferrowind.Engine.Assets.Readers;

/// One picture with many sprites of equal size. They stand in rows from the top left, as many as fit into one, in the order of this list.
internal sealed class SpriteAtlas
{
    public string path = "";
    public Vector2 size = Vector2.One;
    public OrderedDictionary<string, string> sprites = [];
    public Dictionary<string, Vector4> borders = [];

    public Rect AreaOf(string name, int pictureWidth)
    {
        int place = sprites.IndexOf(name), columns = Math.Max(1, (int)(pictureWidth / size.X));
        return new(place % columns * size.X, place / columns * size.Y, size.X, size.Y);
    }
}
