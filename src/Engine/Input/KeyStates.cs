namespace Ferrowind.Engine.Input;

/// Which keys are down, and which went down in this frame: those of the window's devices and of the script together.
internal sealed class KeyStates(InputScript script)
{
    const int FramesToComeBack = 4;

    readonly bool[] isDown = new bool[KeyNames.Count], wasDown = new bool[KeyNames.Count], isSpent = new bool[KeyNames.Count];
    int comingBack;

    public bool this[Key key] => isDown[(int)key];
    public bool HasFocus { get; private set; } = true;

    /// Each notch of the wheel counts, also in frames that follow each other.
    public bool WentDown(Key key) => isDown[(int)key] && (!wasDown[(int)key] || key is Key.WheelUp or Key.WheelDown);

    public void Read(IInputDevice? device)
    {
        isDown.CopyTo(wasDown, 0);
        bool hadFocus = HasFocus;
        HasFocus = device?.HasFocus != false;
        if (HasFocus && !hadFocus) comingBack = FramesToComeBack;
        for (int i = 1; i < isDown.Length; i++) isDown[i] = HasFocus && IsDown(device, (Key)i) || script.IsDown((Key)i);
        if (comingBack > 0) comingBack--;
    }

    /// What was pressed to come back to the window does nothing else.
    bool IsDown(IInputDevice? device, Key key)
    {
        bool down = device != null && key switch
        {
            Key.WheelUp => device.Wheel > 0,
            Key.WheelDown => device.Wheel < 0,
            _ => device.IsDown(key),
        };
        isSpent[(int)key] = down && (comingBack > 0 || isSpent[(int)key]);
        return down && !isSpent[(int)key];
    }
}
