/*
 * Builds the tree of boxes for the cross and its slanted marks, and hands them to a
 * CrosshairController with the player and the raycastfire of both his cameras. Build is the way
 * in; its local functions only fix the size and parent of a stroke. Nothing here runs per frame.
 */
using static Ferrowind.Engine.Interface.Elements;

namespace Ferrowind;

/// Draws the cross-hair in the middle of the player's screen.
static class CrosshairView
{
    const float Length = 10, Width = 3, MarkLength = 10, OneShot = 7;

    static readonly Colour line = new(1, 1, 1, 0.9f), edge = new(0, 0, 0, 0.7f);

    public static RectTransform Build(PlayerManager player)
    {
        var screen = FullScreen("CrossHair", order: -5);
        var middle = Box(screen, "Aim", new(64));
        var cross = Box(middle, "Cross", new(64));
        Stroke(cross, "Dot", new(Width));
        middle.With<CrosshairController>((controller, _) =>
        {
            (controller.player, controller.cross, controller.randomizerValue) = (player, cross.Object, OneShot);
            // Both cameras must exist by now and carry a raycastfire, since nothing here checks
            // for null.
            controller.fpsRaycastfire = player.fpsCamera!.Object.Get<raycastfire>()!;
            controller.tpsRaycastfire = player.thirdPersonCamera!.Object.Get<raycastfire>()!;
            controller.crossHairTransforms = [Upright("Top"), Upright("Bottom"), Level("Left"), Level("Right")];
            controller.markTransforms = [Slanted(45), Slanted(-45), Slanted(-45), Slanted(45)];
        });
        return middle;

        RectTransform Upright(string name) => Stroke(cross, name, new(Width, Length));
        RectTransform Level(string name) => Stroke(cross, name, new(Length, Width));

        RectTransform Slanted(float angle)
        {
            // Marks hang under middle and not under cross, so hiding or scaling cross leaves them
            // alone.
            var stroke = Box(middle, "Mark", new(MarkLength, Width + 1));
            stroke.LocalAngles = new(0, 0, angle);
            stroke.Picture(null);
            return stroke;
        }
    }

    /// With a dark edge, so that it shows on snow and sky, too.
    static RectTransform Stroke(Transform parent, string name, Vector2 size)
    {
        // The dark box is 2 larger each way: a line of 3 by 10 lies on one of 5 by 12.
        var stroke = Box(parent, name, size + new Vector2(2));
        stroke.Picture(null, edge);
        Box(stroke, "Line", size).Picture(null, line);
        return stroke;
    }
}
