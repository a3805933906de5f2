using Ferrowind.Engine.Interface;

namespace Ferrowind.Engine.Input;

/// Makes an element a button that the game reads by name, with Input.Held, Pressed and Clicked.
public sealed class ButtonControl : Component, IPointerEvents
{
    [NotCopied] int presses; // by pointer and keys at once

    public string Button { get; set; } = "";

    internal bool IsPressed => presses > 0;
    [field: NotCopied] internal long LastPress { get; private set; }
    [field: NotCopied] internal long LastClick { get; private set; }

    void IPointerEvents.OnPointerDown(Pointer p)
    {
        presses++;
        LastPress = Input.NextEvent();
    }

    void IPointerEvents.OnPointerUp(Pointer p) => presses = Math.Max(0, presses - 1);
    void IPointerEvents.OnPointerClick(Pointer p) => LastClick = Input.NextEvent();

    /// Up until it is pressed anew.
    internal void Reset()
    {
        presses = 0;
        LastPress = LastClick = 0;
    }

    protected override void OnEnable() => Input.ButtonControls.Add(this);

    protected override void OnDisable()
    {
        Input.ButtonControls.Remove(this);
        Reset();
    }
}
