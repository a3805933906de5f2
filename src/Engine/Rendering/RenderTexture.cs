using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering;

/// A picture that a camera draws each frame.
public sealed class RenderTexture(int width, int height)
{
    public int Width => width;
    public int Height => height;

    /// Makes smaller copies of each picture, for places that show it much reduced.
    public bool Reduces { get; init; }

    public Texture Texture { get; } = new("Camera picture", width, height);
}
