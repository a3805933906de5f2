using Ferrowind.Engine.Assets;

namespace Ferrowind.Engine.Interface;

/// Builds trees of elements that read from the outside in. What hangs on a corner of its parent counts its place from there to its own same corner.
public static class Elements
{
    /// The outermost element of a full-screen canvas.
    public static RectTransform FullScreen(string name, int order = 0, Transform? parent = null)
    {
        var top = SceneObject.Element(name, parent);
        top.Add<Canvas>(canvas => canvas.Order = order);
        return (RectTransform)top.Transform;
    }

    public static RectTransform Box(Transform parent, string name, Vector2 size, Vector2 at = default, Vector2? on = null)
    {
        var element = (RectTransform)SceneObject.Element(name, parent).Transform;
        var corner = on ?? Anchor.Middle;
        return element.Hang(corner, at + size * (Anchor.Middle - corner), size);
    }

    /// Covers its parent but for margins.
    public static RectTransform Cover(Transform parent, string name, float left = 0, float bottom = 0, float right = 0, float top = 0) =>
        ((RectTransform)SceneObject.Element(name, parent).Transform).Fill(left, bottom, right, top);

    /// Only to be seen: the pointer goes through it.
    public static Image Picture(this RectTransform element, Sprite? sprite, Colour? colour = null) => element.Object.Add<Image>(image =>
    {
        image.Sprite = sprite;
        image.Colour = colour ?? Colour.White;
        image.TakesPointer = false;
    });

    /// The pointer meets it, and nothing behind it.
    public static Image Surface(this RectTransform element, Sprite? sprite = null, Colour? colour = null) => element.Object.Add<Image>(image =>
    {
        image.Sprite = sprite;
        image.Colour = colour ?? Colour.White;
    });

    public static Text Words(this RectTransform element, string value, float size, Colour? colour = null, TextAlign align = TextAlign.Left,
        string? font = null) => element.Object.Add<Text>(text =>
    {
        text.Value = value;
        text.Size = size;
        text.Colour = colour ?? Colour.White;
        text.Align = align;
        text.Font = font ?? text.Font;
        text.TakesPointer = false;
    });

    /// Makes it a button whose own picture shows that it is touched.
    public static Button Presses(this RectTransform element, Action clicked)
    {
        var button = element.Object.Add<Button>(b => b.Face = element.Object.Get<Graphic>());
        button.Clicked += clicked;
        return button;
    }

    /// Puts its children below each other; as tall as they need.
    public static RectTransform Column(this RectTransform element, float gap = 0, Vector4 margin = default, bool stretches = true) =>
        element.Arranged(1, new(0, gap), margin, stretches);

    /// Puts its children side by side; as wide as they need.
    public static RectTransform Row(this RectTransform element, float gap = 0, Vector4 margin = default) =>
        element.Arranged(0, new(gap, 0), margin, stretches: false);

    public static RectTransform Grid(this RectTransform element, int perLine, Vector2 gap, Vector4 margin = default) =>
        element.Arranged(perLine, gap, margin, stretches: false);

    /// Cuts off what is larger than the element, and scrolls through it: up and down, or sideways. Gives the place for the content.
    public static RectTransform Scrolls(this RectTransform element, out ScrollView view, bool sideways = false, bool pages = false)
    {
        element.Object.Add<Image>(image => (image.Shows, image.Masks) = (false, true));
        var content = Cover(element, "Content");
        if (sideways) content.AnchorMax = Anchor.TopLeft;
        else content.AnchorMin = Anchor.TopLeft;
        view = element.Object.Add<ScrollView>(scroll => (scroll.Content, scroll.Pages) = (content, pages));
        return content;
    }

    /// Adds the component that the tree is built for, and hands both to what builds the rest.
    public static T With<T>(this RectTransform element, Action<T, RectTransform>? build = null) where T : Component =>
        element.Object.Add<T>(component => build?.Invoke(component, element));

    static RectTransform Arranged(this RectTransform element, int perLine, Vector2 gap, Vector4 margin, bool stretches)
    {
        element.Object.Add<Flow>(flow => (flow.PerLine, flow.Gap, flow.Margin, flow.Stretches, flow.FitsChildren) = (perLine, gap, margin, stretches, true));
        return element;
    }
}
