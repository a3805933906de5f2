using Raylib_cs;

namespace Ferrowind.Engine.Rendering.Device;

/// A picture in the graphics memory, smaller copies included.
internal sealed unsafe class GpuTexture
{
    public uint Id { get; }

    public GpuTexture(MipPixels pixels, bool repeats, int reducing)
    {
        fixed (byte* first = pixels.Bytes)
            Id = Rlgl.LoadTexture(first, pixels.Width, pixels.Height, PixelFormat.UncompressedR8G8B8A8, pixels.Levels);
        Rlgl.EnableTexture(Id);
        Gl.TextureSetting(Gl.Texture2D, Gl.MagFilter, Gl.Linear);
        Gl.TextureSetting(Gl.Texture2D, Gl.MinFilter, pixels.Levels > 1 ? reducing : Gl.Linear);
        Gl.TextureSetting(Gl.Texture2D, Gl.WrapS, repeats ? Gl.Repeat : Gl.ClampToEdge);
        Gl.TextureSetting(Gl.Texture2D, Gl.WrapT, repeats ? Gl.Repeat : Gl.ClampToEdge);
        Rlgl.DisableTexture();
    }

    ~GpuTexture()
    {
        uint old = Id;
        Waste.Add(() => Rlgl.UnloadTexture(old));
    }
}
