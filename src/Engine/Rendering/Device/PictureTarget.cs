using Raylib_cs;

namespace Ferrowind.Engine.Rendering.Device;

/// A picture that is drawn by a camera instead of being read from a file.
internal sealed class PictureTarget
{
    readonly uint target;

    public GpuTexture Picture { get; }

    public PictureTarget(int width, int height)
    {
        Picture = new(new(width, height, [], 1), false, Gl.Linear);
        target = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(target, Picture.Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.FramebufferAttach(target, Rlgl.LoadTextureDepth(width, height, true), FramebufferAttachType.Depth, FramebufferAttachTextureType.Renderbuffer, 0);
        if (!Rlgl.FramebufferComplete(target)) throw new InvalidOperationException("The graphics driver can't draw into pictures.");
    }

    ~PictureTarget()
    {
        uint old = target;
        Waste.Add(() => Rlgl.UnloadFramebuffer(old));
    }

    public void Begin() => Rlgl.EnableFramebuffer(target);
    public static void End() => Rlgl.DisableFramebuffer();

    public unsafe void Reduce(int width, int height)
    {
        int copies;
        Rlgl.GenTextureMipmaps(Picture.Id, width, height, PixelFormat.UncompressedR8G8B8A8, &copies);
    }
}
