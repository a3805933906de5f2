namespace Ferrowind;

/// Tells when the pointer leaves an element, or presses beside it.
public sealed class PointerZone : Component, IPointerEvents
{
    public event Action? Left, PressedOutside;

    void IPointerEvents.OnPointerExit(Pointer p) => Left?.Invoke();
    void IPointerEvents.OnPointerOutside(Pointer p) => PressedOutside?.Invoke();
}
