using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

/// A picture that a camera draws each frame.
public sealed class RenderTexture(int width, int height)
{
    public int Width => width;
    public int Height => height;
    public Texture Texture { get; } = new("Camera picture", width, height);
}
