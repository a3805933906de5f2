namespace Ferrowind.Engine.Assets;

/// A part of a texture, in pixels from its top left corner.
public sealed class Sprite(Texture texture, Rect area)
{
    public string Name = "";
    public Texture Texture = texture;
    public Rect Area = area;

    /// Left, bottom, right and top edge that stay unstretched in panels.
    public Vector4 Border;
}
