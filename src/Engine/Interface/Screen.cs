using Ferrowind.Engine.Rendering;

namespace Ferrowind.Engine.Interface;

/// The virtual screen on which layout, pointer and cameras agree: never smaller than the reference, whatever size the window has.
/// Its points count from the bottom left.
public sealed class Screen
{
    static readonly Vector2 Reference = new(1280, 720), WideReference = new(1024, 880);
    const float WideFrom = 2; // width / height
    const int FramesUntilSettled = 10;
    const float Far = 1e5f;
    const float DetailInWorld = 2; // letters in the world may be looked at from near

    readonly World world;
    readonly PointerTracker pointer;
    readonly CanvasPainter painter = new();
    readonly HitFinder hitFinder = new();
    readonly List<SceneObject> hits = [];
    float windowHeight;
    long settlesIn;

    internal Screen(World world)
    {
        this.world = world;
        pointer = new(world);
        Fonts = new(world);
        Glyphs = new(world);
        Resize((int)world.Options.Window.X, (int)world.Options.Window.Y);
    }

    public float Width { get; private set; }
    public float Height { get; private set; }
    public bool IsWide { get; private set; }

    internal FontLibrary Fonts { get; }
    internal GlyphStore Glyphs { get; }
    internal CanvasList Canvases { get; } = new();

    /// Nothing of it is drawn, while all of it works.
    internal bool IsHidden { get; set; }

    /// Window pixels for each unit.
    internal float PixelScale { get; private set; } = 1;

    /// The elements at a point that take the pointer, the front-most first. Valid until the next call.
    public IReadOnlyList<SceneObject> HitsAt(Vector2 point)
    {
        hits.Clear();
        foreach (var canvas in Canvases.Layers(inWorld: true))
            if ((canvas.EventCamera.Live() ?? Camera.Main) is { } camera) hitFinder.Find(canvas, camera.ScreenRay(point), hits);
        var ray = new Ray(new(point, -1e5f), Vector3.UnitZ);
        foreach (var canvas in Canvases.Layers(inWorld: false)) hitFinder.Find(canvas, ray, hits);
        return hits;
    }

    /// The window's size in pixels.
    internal void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0) return; // minimized
        IsWide = (float)width / height >= WideFrom;
        var reference = IsWide ? WideReference : Reference;
        PixelScale = MathF.Min(width / reference.X, height / reference.Y);
        (Width, Height) = (width / PixelScale, height / PixelScale);
        windowHeight = height;
        settlesIn = world.Time.Frame == 0 ? 0 : world.Time.Frame + FramesUntilSettled;
        Canvases.MarkMoved();
    }

    /// From the window's pixels, counted from its top left.
    internal Vector2 FromWindow(Vector2 pixel) => new(pixel.X / PixelScale, (windowHeight - pixel.Y) / PixelScale);

    /// Where a point of the screen lies on an element, in its own space; null for canvases in the world that no camera shows there.
    internal Vector2? PointOn(RectTransform element, Vector2 point)
    {
        var ray = new Ray(new(point, -Far), Vector3.UnitZ);
        if (element.Outermost.StandsInWorld)
        {
            if ((element.Object.GetAbove<Canvas>()?.EventCamera.Live() ?? Camera.Main) is not { } camera) return null;
            ray = camera.ScreenRay(point);
        }
        return HitFinder.Meets(element, ray, out var on) ? on : null;
    }

    internal void HandleInput()
    {
        var input = world.Input;
        pointer.Follow(input.IsPointerFree, input.Pointer, input.Script.Pointer != null, input.IsPointerDown, input.Wheel);
        input.MoveSticks();
    }

    internal void ResetPointer() => pointer.Reset();

    /// The full-screen canvases, in the window's pixels from its top left.
    internal void Draw(QuadBatch batch)
    {
        Glyphs.NextFrame(mayPaint: world.Time.Frame >= settlesIn);
        if (IsHidden) return;
        foreach (var canvas in Canvases.Layers(inWorld: false)) painter.DrawOnWindow(canvas, batch, PixelScale, windowHeight);
    }

    /// The canvases in the world, for cameras that see their layer.
    internal List<Canvas> CanvasesInWorld => Canvases.Layers(inWorld: true);

    /// In world units.
    internal void DrawInWorld(Canvas canvas, QuadBatch batch) => painter.DrawInWorld(canvas, batch, PixelScale * DetailInWorld);
}
