namespace Ferrowind.Tools;

/// Follows the pointer that drags it.
public sealed class DraggablePanel : Component, IPointerEvents
{
    void IPointerEvents.OnPointerDrag(Pointer p) => Transform.LocalPosition += new Vector3(p.Moved, 0);
}
