namespace Ferrowind.Engine.Interface;

/// For components that answer to being touched. The front-most element that takes the pointer gets the events, or the nearest object above it
/// that has such a component.
public interface IPointerEvents
{
    void OnPointerEnter(Pointer p) { }

    /// The pointer is no longer over the element or anything in it.
    void OnPointerExit(Pointer p) { }

    void OnPointerDown(Pointer p) { }

    /// In each frame in which the pointer moves while it presses this element.
    void OnPointerDrag(Pointer p) { }

    /// Always follows a press, wherever the pointer is by then.
    void OnPointerUp(Pointer p) { }

    /// Pressed and released over the same element. For a key: as it goes down.
    void OnPointerClick(Pointer p) { }

    /// A press went elsewhere while the element shows.
    void OnPointerOutside(Pointer p) { }
}
