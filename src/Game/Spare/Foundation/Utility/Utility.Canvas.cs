/*
 * Places interface elements on the canvas and on the screen.
 */
namespace Ferrowind;

public static partial class Utility
{
    public static Vector3 ViewPortToCanvasPosition(float viewPortX, float viewPortY, float viewPortZ, RectTransform canvas) =>
        ViewPortToCanvasPosition(new Vector3(viewPortX, viewPortY, viewPortZ), canvas);

    /// The rectangle around the element's place, as large as it appears.
    public static Rect RectTransformToScreenSpace(RectTransform transform)
    {
        var size = transform.Size * new Vector2(transform.WorldScale.X, transform.WorldScale.Y);
        // Position is taken as the centre: 100 by 40 at scale 2, placed at (300, 200), gives a
        // corner at (200, 160) and a size of 200 by 80.
        return new(transform.Position.X - size.X / 2, transform.Position.Y - size.Y / 2, size.X, size.Y);
    }
}
