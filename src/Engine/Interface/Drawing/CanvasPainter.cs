/*
 * Draws one canvas by walking its tree depth first, so children cover their parent and later
 * siblings cover earlier ones. Both entry points first set the shared painter to their surface,
 * window pixels or the canvas's plane, which also resets its clip. Alpha is handed down as an
 * argument, while the clip lives in the painter and must be put back after each branch.
 */
using Ferrowind.Engine.Rendering;

namespace Ferrowind.Engine.Interface;

/// Walks through the elements of a canvas and lets each draw itself.
internal sealed class CanvasPainter
{
    readonly Painter painter = new();

    public void DrawOnWindow(Canvas canvas, QuadBatch batch, float pixelScale, float windowHeight)
    {
        painter.BeginWindow(batch, pixelScale, windowHeight);
        Draw(canvas.Element, canvas, AlphaAbove(canvas));
    }

    public void DrawInWorld(Canvas canvas, QuadBatch batch, float pixelScale)
    {
        painter.BeginPlane(batch, pixelScale, canvas.Transform.WorldMatrix);
        Draw(canvas.Element, canvas, AlphaAbove(canvas));
    }

    void Draw(RectTransform element, Canvas top, float alpha)
    {
        var parts = element.Object.Components;
        bool hasGraphic = false;
        // A nested canvas that is off, or that CanvasList hands out as a layer of its own, ends
        // this branch before anything is drawn. The top is exempt, or a layer would skip itself.
        foreach (var part in parts)
        {
            if (part is Graphic) hasGraphic = true;
            else if (part is CanvasGroup { IsRunning: true } group) alpha = group.IgnoresParents ? group.Alpha : alpha * group.Alpha;
            else if (part is Canvas canvas && !ReferenceEquals(canvas, top) && (!canvas.IsRunning || canvas.IsLayer)) return;
        }
        // Kept from before the element's own mask, so that its siblings are not cut by it.
        var clip = painter.Clip;
        if (hasGraphic) DrawGraphics(element, parts, alpha);
        for (int i = 0; i < element.Count; i++)
            if (element[i] is RectTransform { Object.ActiveInHierarchy: true } child) Draw(child, top, alpha);
        painter.ResetClip(clip);
    }

    void DrawGraphics(RectTransform element, Component[] parts, float alpha)
    {
        painter.Place(element);
        painter.Alpha = alpha;
        bool masks = false;
        foreach (var part in parts)
        {
            if (part is not Graphic { IsRunning: true } graphic) continue;
            // At 0 the picture is skipped but its mask still counts, as a group below that ignores
            // its parents can show again.
            if (alpha > 0) graphic.Draw(painter);
            masks |= graphic is Image { Masks: true };
        }
        // After the element's own pictures, which stay whole, and before the children, whose Place
        // would move the rectangle.
        if (masks) painter.ClipTo(element.Rect);
    }

    /// A canvas with an order of its own still fades with the groups around it.
    static float AlphaAbove(Canvas canvas)
    {
        float alpha = 1;
        // Starts at the parent, since Draw counts the canvas's own group. Groups of 0.5 and 0.8
        // above give 0.4.
        for (var t = canvas.Transform.Parent; t is not null; t = t.Parent)
        {
            if (t.Object.Get<CanvasGroup>() is not { IsRunning: true } group) continue;
            alpha *= group.Alpha;
            if (group.IgnoresParents) break;
        }
        return alpha;
    }
}
