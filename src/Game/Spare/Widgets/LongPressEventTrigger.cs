/*
 * Notes the time of a press and compares it with the present in each frame, until onLongPress is
 * raised or the press ends. Leaving the element ends it as a release does, and only a new press
 * starts the time again.
 */
namespace Ferrowind;

/// Tells when an element is held for a while; once for each press.
public sealed class LongPressEventTrigger : Component, IPointerEvents
{
    public float durationThreshold = 1;

    bool isPointerDown, longPressTriggered;
    double timePressStarted;

    public event Action? onLongPress;

    void IPointerEvents.OnPointerDown(Pointer p) => OnPointerDown();
    void IPointerEvents.OnPointerUp(Pointer p) => OnPointerUp();
    void IPointerEvents.OnPointerExit(Pointer p) => OnPointerExit();

    public void OnPointerDown()
    {
        timePressStarted = Time.Now;
        isPointerDown = true;
        longPressTriggered = false;
    }

    public void OnPointerUp() => isPointerDown = false;
    public void OnPointerExit() => isPointerDown = false;

    protected override void OnFrame()
    {
        if (!isPointerDown || longPressTriggered || Time.Now - timePressStarted <= durationThreshold) return;
        // Set before the event is raised, so that a handler that throws isn't called again in the
        // next frame.
        longPressTriggered = true;
        onLongPress?.Invoke();
    }
}
