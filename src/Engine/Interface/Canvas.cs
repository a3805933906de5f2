using Ferrowind.Engine.Rendering;

namespace Ferrowind.Engine.Interface;

/// The top of a tree of elements that are drawn and touched together. Switched off, none of them is drawn or touched, while their components run on.
public sealed class Canvas : Component
{
    /// Higher ones cover lower ones. 0 on a canvas within another: that one's.
    public int Order;

    /// The camera through which the pointer meets a canvas in the world; none: the main one.
    public Camera? EventCamera;

    public bool InWorld
    {
        get => Element.StandsInWorld;
        set => Element.StandsInWorld = value;
    }

    internal RectTransform Element => (RectTransform)Transform;

    /// Drawn by itself: the outermost canvas, and one with another order than the canvas around it.
    internal bool IsLayer => IsOutermost || Order != 0 && Order != DrawOrder.CanvasOrder(Transform.Parent);

    internal bool IsOutermost => Transform.Parent?.Object.GetAbove<Canvas>() == null;

    /// Itself, or the canvas that it belongs to.
    internal bool StandsInWorld => Element.Outermost.StandsInWorld;

    protected override void OnEnable()
    {
        Element.MarkMoved(); // the window may have got another size
        World.Screen.Canvases.Add(this);
    }

    protected override void OnDisable() => World.Screen.Canvases.Remove(this);
}
