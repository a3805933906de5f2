using Ferrowind.Engine.Assets;
using Raylib_cs;

namespace Ferrowind.Engine.Rendering.Device;

/// Shows a world in the open window.
internal sealed class GlDisplay : IDisplay
{
    static readonly string[] softwareRenderers = ["llvmpipe", "softpipe", "swrast", "software", "gdi generic"];

    readonly GpuKit kit;
    readonly ViewPainter views;
    readonly ShadowPainter shadows;
    readonly QuadBatch quads = new();
    readonly QuadPainter quadPainter;
    RenderTexture? reduced; // the world's picture while it has fewer pixels than the window

    public GlDisplay(string shaderFolder, Quality quality)
    {
        kit = new(shaderFolder, quality);
        views = new(kit);
        shadows = new(kit);
        quadPainter = new(kit.Pictures, kit.Shaders.Quads);
        WarmUp.Run(kit);
    }

    public Quality Quality
    {
        set => kit.Quality = value;
    }

    /// Graphics cards draw everything in full; when the processor has to do it, it gets less.
    public static Quality ChooseQuality() =>
        softwareRenderers.Any(name => Gl.Renderer.Contains(name, StringComparison.OrdinalIgnoreCase)) ? Quality.Standard : Quality.Full;

    public bool Has(Texture picture) => kit.Pictures.Find(picture) != null;

    public void Draw(World world)
    {
        int width = Raylib.GetRenderWidth(), height = Raylib.GetRenderHeight();
        Waste.Empty();
        Prepare(world.Stage, hasNewScene: world.Time.SinceSceneLoad == 0);
        Reduce(width, height);
        var main = MainView(world.Stage);
        // Before a player has eyes, the map of the arena is photographed.
        if ((main ?? (world.Stage.Views is [var photo, ..] ? photo : null)) is { } seen) shadows.Draw(world, seen);
        // What one sees through leaves the reduced picture a little clear, and the last frame would shine through.
        if (reduced != null || main is not { Camera.ClearsColour: true }) Clear();
        foreach (var view in world.Stage.Views)
        {
            if ((view.Camera.Target ?? reduced) is { } picture) DrawInto(picture, world, view);
            else Draw(world, view, width, height, upsideDown: false);
        }
        DrawFlat(world, width, height);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
    }

    void Prepare(Stage stage, bool hasNewScene)
    {
        foreach (var renderer in stage.Arrived)
        {
            if (!renderer.Shown) continue;
            kit.Source.Prepare(renderer);
            foreach (var material in renderer.SharedMaterials) kit.Textures.Request(material?.Texture);
        }
        if (hasNewScene)
        {
            kit.Textures.LoadRequested();
            kit.Pictures.MakeRoom();
        }
        else kit.Textures.UploadDecoded();
        kit.Pictures.UploadDecoded();
    }

    void Reduce(int width, int height)
    {
        int wide = (int)(width * kit.Quality.Sharpness), high = (int)(height * kit.Quality.Sharpness);
        if (wide >= width) reduced = null;
        else if (reduced?.Width != wide || reduced.Height != high) reduced = new(Math.Max(1, wide), Math.Max(1, high));
    }

    /// Without a camera there is still the interface, and nothing of the last frame must show behind it.
    static void Clear()
    {
        Gl.ClearColour(0, 0, 0, 1);
        Gl.Clear(Gl.ColourBit);
    }

    static CameraView? MainView(Stage stage)
    {
        foreach (var view in stage.Views)
            if (view.Camera.Target == null) return view;
        return null;
    }

    void DrawInto(RenderTexture picture, World world, CameraView view)
    {
        var target = kit.Targets.Of(picture);
        target.Begin();
        Draw(world, view, picture.Width, picture.Height, upsideDown: true);
        PictureTarget.End();
        if (picture.Reduces) target.Reduce(picture.Width, picture.Height);
    }

    /// Pictures are drawn upside down, since those from files have their first row on top, too.
    void Draw(World world, CameraView view, int width, int height, bool upsideDown)
    {
        var part = view.Camera.Viewport;
        int left = (int)(part.X * width), wide = (int)(part.Width * width), high = (int)(part.Height * height);
        int bottom = (int)((upsideDown ? 1 - part.Top : part.Y) * height);
        Rlgl.Viewport(left, bottom, wide, high);
        Gl.Enable(Gl.ScissorTest);
        Gl.Scissor(left, bottom, wide, high);
        Gl.DepthMask(true);
        var background = view.Camera.Background;
        Gl.ClearColour(background.R * background.A, background.G * background.A, background.B * background.A, background.A);
        Gl.Clear(view.Camera.ClearsColour ? Gl.DepthBit | Gl.ColourBit : Gl.DepthBit);
        views.Draw(world, view, upsideDown);
        Gl.Disable(Gl.ScissorTest);
    }

    /// The interface, below it the world's picture when that has fewer pixels.
    void DrawFlat(World world, int width, int height)
    {
        quads.Clear();
        if (reduced != null) quads.Add(reduced.Texture, Corner(0, 0), Corner(1, 0), Corner(1, 1), Corner(0, 1));
        world.Screen.Draw(quads);
        if (quads.Count == 0) return;
        quadPainter.Load(quads);
        Rlgl.Viewport(0, 0, width, height);
        Gl.Disable(Gl.DepthTest);
        quadPainter.Draw(Projection.Box(new(0, height, -1), new(width, 0, 1)), 0, quads.Count);

        QuadCorner Corner(int x, int y) => new(new(x * width, y * height, 0), new(x, y), uint.MaxValue);
    }
}
