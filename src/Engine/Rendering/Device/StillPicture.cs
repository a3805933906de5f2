using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Rendering.Device;

/// Keeps the still parts of the interface in a picture of the window's size, where each comes from as a whole.
internal sealed class StillPicture(GpuKit kit)
{
    readonly StillParts parts = new(texture => kit.Pictures.Find(texture) != null);
    readonly QuadPainter painter = new(kit.Pictures, kit.Shaders);
    readonly QuadBatch shown = new();
    readonly List<Rect> painted = [];
    int width, height;
    Texture? texture;
    PictureTarget? target;

    /// The same interface in fewer pieces.
    public QuadBatch Simplify(QuadBatch quads, int windowWidth, int windowHeight)
    {
        if (width != windowWidth || height != windowHeight) (width, height, target) = (windowWidth, windowHeight, null);
        parts.Split(quads, new(width, height), shown, painted);
        foreach (var at in painted) shown.Add(texture, Corner(at.X, at.Y), Corner(at.X, at.Top), Corner(at.Right, at.Top), Corner(at.Right, at.Y));
        return shown;

        // What cameras and painters draw has its first row below.
        QuadCorner Corner(float x, float y) => new(new(x, y, 0), new(x / width, 1 - y / height), uint.MaxValue);
    }

    /// Paints what the last frame found still. To be called while nothing else is being drawn.
    public void Paint()
    {
        if (parts.FreshPlaces.Count == 0) return;
        if (target == null) Begin();
        target!.Begin();
        Raylib_cs.Rlgl.Viewport(0, 0, width, height);
        Gl.ClearColour(0, 0, 0, 0);
        Gl.Enable(Gl.ScissorTest);
        foreach (var place in parts.FreshPlaces)
        {
            Gl.Scissor((int)place.X, height - (int)place.Top, (int)place.Width, (int)place.Height);
            Gl.Clear(Gl.ColourBit);
        }
        Gl.Disable(Gl.ScissorTest);
        Gl.Disable(Gl.DepthTest);
        painter.Load(parts.Fresh);
        painter.Draw(Projection.Box(new(0, height, -1), new(width, 0, 1)), 0, parts.Fresh.Count);
        foreach (var place in parts.FreshPlaces) target.Copy((int)place.X, height - (int)place.Top, (int)place.Width, (int)place.Height);
        PictureTarget.End();
        parts.FreshPlaces.Clear();
    }

    void Begin()
    {
        target = new(width, height, Gl.Nearest);
        texture = new("Still interface", width, height);
        kit.Pictures.Show(texture, target.Picture);
    }
}
