using System.Runtime.CompilerServices;

namespace Ferrowind.Engine.Rendering.Device;

/// The pictures that cameras draw; surfaces and the interface show them like any other.
internal sealed class TargetStore(TextureStore textures, PictureStore pictures)
{
    readonly ConditionalWeakTable<RenderTexture, PictureTarget> targets = [];

    public PictureTarget Of(RenderTexture picture)
    {
        if (targets.TryGetValue(picture, out var target)) return target;
        targets.Add(picture, target = new(picture.Width, picture.Height, picture.Reduces ? Gl.LinearMipLinear : null));
        textures.Show(picture.Texture, target.Picture);
        pictures.Show(picture.Texture, target.Picture);
        return target;
    }
}
