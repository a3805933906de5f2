using Raylib_cs;

namespace Ferrowind.Engine.Rendering.Device;

/// Shows a world in the open window.
internal sealed class GlDisplay : IDisplay
{
    static readonly string[] softwareRenderers = ["llvmpipe", "softpipe", "swrast", "software", "gdi generic"];

    readonly GpuKit kit;
    readonly ViewPainter views;
    readonly ShadowPainter shadows;
    readonly QuadBatch interfaceQuads = new();
    readonly QuadPainter interfacePainter;

    public GlDisplay(string shaderFolder, Quality quality)
    {
        kit = new(shaderFolder, quality);
        views = new(kit);
        shadows = new(kit);
        interfacePainter = new(kit.Pictures, kit.Shaders.Quads);
    }

    /// Graphics cards draw everything in full; when the processor has to do it, it gets less.
    public static Quality ChooseQuality() => softwareRenderers.Any(name => Gl.Renderer.Contains(name, StringComparison.OrdinalIgnoreCase)) ? Quality.Standard : Quality.Full;

    public void Draw(World world)
    {
        Waste.Empty();
        Prepare(world.Stage, hasNewScene: world.Time.SinceSceneLoad == 0);
        Gl.CullSide(Gl.Front);
        kit.Surfaces.Reset();
        if (MainView(world.Stage) is { } main) shadows.Draw(world, main);
        foreach (var view in world.Stage.Views) Draw(world, view);
        DrawInterface(world);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
    }

    public bool Has(Assets.Texture picture) => kit.Pictures.Find(picture) != null;

    void Prepare(Stage stage, bool hasNewScene)
    {
        foreach (var renderer in stage.Arrived)
        {
            if (!renderer.Shown) continue;
            kit.Source.Prepare(renderer);
            foreach (var material in renderer.SharedMaterials) kit.Textures.Request(material.Texture);
        }
        if (hasNewScene) kit.Textures.LoadRequested();
        else kit.Textures.UploadDecoded();
        kit.Pictures.UploadDecoded();
    }

    static CameraView? MainView(Stage stage)
    {
        foreach (var view in stage.Views)
            if (view.Camera.Target == null) return view;
        return null;
    }

    void Draw(World world, CameraView view)
    {
        int width = Raylib.GetRenderWidth(), height = Raylib.GetRenderHeight();
        var part = view.Camera.Viewport;
        Rlgl.Viewport((int)(part.X * width), (int)(part.Y * height), (int)(part.Width * width), (int)(part.Height * height));
        Gl.DepthMask(true);
        var background = view.Camera.Background;
        Gl.ClearColour(background.R, background.G, background.B, 1);
        Gl.Clear(view.Camera.ClearsColour ? Gl.DepthBit | Gl.ColourBit : Gl.DepthBit);
        views.Draw(world, view);
    }

    void DrawInterface(World world)
    {
        int width = Raylib.GetRenderWidth(), height = Raylib.GetRenderHeight();
        interfaceQuads.Clear();
        world.Screen.Draw(interfaceQuads);
        if (interfaceQuads.Count == 0) return;
        interfacePainter.Load(interfaceQuads);
        Rlgl.Viewport(0, 0, width, height);
        Gl.Disable(Gl.DepthTest);
        interfacePainter.Draw(Projection.Box(new(0, height, -1), new(width, 0, 1)), 0, interfaceQuads.Count);
    }
}
