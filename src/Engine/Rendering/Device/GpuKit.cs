namespace Ferrowind.Engine.Rendering.Device;

/// What all painters of a window share.
internal sealed class GpuKit
{
    public Quality Quality { get; set; }
    public Shaders Shaders { get; }
    public TextureStore Textures { get; }
    public PictureStore Pictures { get; } = new();
    public SceneryStore Scenery { get; } = new();
    public SurfaceSource Source { get; } = new(new(), new());
    public SurfacePainter Surfaces { get; }
    public SunShadows Shadows { get; }
    public ScenerySource SceneryBatches { get; }
    public SkyDome Sky { get; } = new();

    public GpuKit(string shaderFolder, Quality quality)
    {
        Quality = quality;
        Shaders = new(shaderFolder, quality);
        Textures = new(quality);
        Surfaces = new(Shaders, Textures);
        Shadows = new(quality);
        SceneryBatches = new(Scenery, Shadows);
    }
}
