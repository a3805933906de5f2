using Raylib_cs;

namespace Ferrowind.Engine.Hosting;

/// The window as it is drawn. The window library tells pointer, places and sizes in the system's measure: on macOS that is points,
/// each of which a fine screen shows with several pixels.
internal static class WindowPixels
{
    public static (int Width, int Height) Size => (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    public static Vector2 At(Vector2 point) => At(point, new(Size.Width, Size.Height), new(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()));

    /// Of a window that is so large in both measures.
    public static Vector2 At(Vector2 point, Vector2 pixels, Vector2 points) => point * pixels / Vector2.Max(Vector2.One, points);
}
