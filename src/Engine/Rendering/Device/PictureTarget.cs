using Raylib_cs;

namespace Ferrowind.Engine.Rendering.Device;

/// A picture that is drawn by a camera instead of being read from a file.
internal sealed class PictureTarget
{
    readonly uint target;
    readonly GpuTexture drawn;

    public GpuTexture Picture { get; }

    /// With a way of showing copies the picture is a copy of what was drawn.
    public PictureTarget(int width, int height, int? copyShown)
    {
        drawn = new(width, height, 1, Gl.Linear);
        Picture = copyShown is { } way ? new(width, height, 1, way) : drawn;
        target = Rlgl.LoadFramebuffer();
        Rlgl.FramebufferAttach(target, drawn.Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.Texture2D, 0);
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

    /// Brings a part of what was drawn into the copy, while the target is bound. Drivers without a graphics card may take a picture for
    /// unfinished long after it was drawn: wherever it shows, they would finish all that was begun before they go on.
    public void Copy(int x, int y, int width, int height)
    {
        Rlgl.EnableTexture(Picture.Id);
        Gl.CopyToTexture(Gl.Texture2D, 0, x, y, x, y, width, height);
        Rlgl.DisableTexture();
    }

    /// Fills the copy and makes smaller ones.
    public unsafe void Reduce(int width, int height)
    {
        Copy(0, 0, width, height);
        int copies;
        Rlgl.GenTextureMipmaps(Picture.Id, width, height, PixelFormat.UncompressedR8G8B8A8, &copies);
    }
}
