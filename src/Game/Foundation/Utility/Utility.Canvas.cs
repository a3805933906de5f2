/*
 * Turns a place in the world into one on a canvas: the camera gives its place in the viewport,
 * clamped if asked, which is then scaled to the canvas.
 */
namespace Ferrowind;

public static partial class Utility
{
    public static Vector3 WorldToViewPortPoint(Camera camera, Vector3 position, bool clampToCameraViewPorts, float minX, float maxX, float minY, float maxY)
    {
        var point = camera.ToViewport(position);
        // The limits count only when clamping, and the depth in Z is kept either way.
        if (!clampToCameraViewPorts) return point;
        return new(FastImplementations.Clamp(point.X, minX, maxX), FastImplementations.Clamp(point.Y, minY, maxY), point.Z);
    }

    public static Vector3 WorldToCanvasPosition(RectTransform canvas, Camera camera, Vector3 position,
        bool clampToCameraViewPorts = false, float minX = 0, float maxX = 1, float minY = 0, float maxY = 1) =>
        ViewPortToCanvasPosition(WorldToViewPortPoint(camera, position, clampToCameraViewPorts, minX, maxX, minY, maxY), canvas);

    public static Vector3 ViewPortToCanvasPosition(Vector3 viewPort, RectTransform canvas)
    {
        // Counted from the canvas's pivot: with pivot 0.5 and width 800, a viewport X of 0.75
        // gives 200.
        var place = (new Vector2(viewPort.X, viewPort.Y) - canvas.Pivot) * canvas.Size;
        return new(place, viewPort.Z);
    }
}
