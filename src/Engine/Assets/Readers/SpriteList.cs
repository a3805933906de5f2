namespace Ferrowind.Engine.Assets.Readers;

/// The game's list of pictures, as far as it tells more than the pictures themselves.
internal sealed class SpriteList
{
    public SpriteEntry[] sprites = [];
    public SpriteAtlas[] atlases = [];

    public SpriteAtlas? Atlas(string path) => Array.Find(atlases, atlas => atlas.path == path);

    public Vector4 BorderOf(string path) => Array.Find(sprites, sprite => sprite.path == path)?.border ?? default;
}
