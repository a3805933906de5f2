/*
 * A press stores its starting time, and each frame compares the time held with the threshold. The
 * event fires in the first frame that exceeds it; letting go or leaving the element ends the
 * press.
 */
namespace Ferrowind;

/// Tells when an element is held for a while; once for each press.
public sealed class LongPressEventTrigger : Component, IPointerEvents
{
    public float durationThreshold = 1;

    /// Grows while it is held.
    public Image? filling;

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
        // Zero without a press, so the filling empties in the next frame. Held for 0.25 of 1
        // second, it is a quarter full.
        double held = isPointerDown ? Time.Now - timePressStarted : 0;
        if (filling != null) filling.FillAmount = MathF.Min(1, (float)held / durationThreshold);
        if (!isPointerDown || longPressTriggered || held <= durationThreshold) return;
        // Stays set while the pointer is down; only the next OnPointerDown clears it.
        longPressTriggered = true;
        onLongPress?.Invoke();
    }
}
