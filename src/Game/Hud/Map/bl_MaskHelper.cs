namespace Ferrowind;

/// The area in which the map shows. It tells when somebody drags it.
public sealed class bl_MaskHelper : Component, IPointerEvents
{
    /// By so many points of the screen.
    public event Action<Vector2>? onDrag;

    void IPointerEvents.OnPointerDrag(Pointer p) => onDrag?.Invoke(p.Moved);
}
