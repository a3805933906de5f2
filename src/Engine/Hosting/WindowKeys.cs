using Ferrowind.Engine.Input;
using Raylib_cs;

namespace Ferrowind.Engine.Hosting;

/// The window library's keys and mouse buttons by ours. Letters, digits and signs have the same numbers in both.
internal static class WindowKeys
{
    static readonly Dictionary<Key, KeyboardKey> others = new()
    {
        [Key.Backspace] = KeyboardKey.Backspace, [Key.Tab] = KeyboardKey.Tab, [Key.Enter] = KeyboardKey.Enter, [Key.Escape] = KeyboardKey.Escape,
        [Key.Delete] = KeyboardKey.Delete, [Key.Insert] = KeyboardKey.Insert, [Key.Home] = KeyboardKey.Home, [Key.End] = KeyboardKey.End,
        [Key.PageUp] = KeyboardKey.PageUp, [Key.PageDown] = KeyboardKey.PageDown,
        [Key.Up] = KeyboardKey.Up, [Key.Down] = KeyboardKey.Down, [Key.Right] = KeyboardKey.Right, [Key.Left] = KeyboardKey.Left,
        [Key.KeypadPeriod] = KeyboardKey.KpDecimal, [Key.KeypadDivide] = KeyboardKey.KpDivide, [Key.KeypadMultiply] = KeyboardKey.KpMultiply,
        [Key.KeypadMinus] = KeyboardKey.KpSubtract, [Key.KeypadPlus] = KeyboardKey.KpAdd, [Key.KeypadEnter] = KeyboardKey.KpEnter,
        [Key.NumLock] = KeyboardKey.NumLock, [Key.CapsLock] = KeyboardKey.CapsLock, [Key.ScrollLock] = KeyboardKey.ScrollLock,
        [Key.LeftShift] = KeyboardKey.LeftShift, [Key.RightShift] = KeyboardKey.RightShift,
        [Key.LeftCtrl] = KeyboardKey.LeftControl, [Key.RightCtrl] = KeyboardKey.RightControl,
        [Key.LeftAlt] = KeyboardKey.LeftAlt, [Key.RightAlt] = KeyboardKey.RightAlt,
        [Key.Menu] = KeyboardKey.KeyboardMenu, [Key.PrintScreen] = KeyboardKey.PrintScreen, [Key.Pause] = KeyboardKey.Pause,
    };

    static readonly KeyboardKey[] codes = [.. Enumerable.Range(0, KeyNames.Count).Select(key => Code((Key)key))];

    /// Ours for the library's; None for what we don't know.
    public static Key Of(KeyboardKey code) => (Key)Math.Max(0, Array.IndexOf(codes, code));

    public static bool IsDown(Key key) => key switch
    {
        Key.MouseLeft => Raylib.IsMouseButtonDown(MouseButton.Left),
        Key.MouseRight => Raylib.IsMouseButtonDown(MouseButton.Right),
        Key.MouseMiddle => Raylib.IsMouseButtonDown(MouseButton.Middle),
        Key.MouseBack => Raylib.IsMouseButtonDown(MouseButton.Side),
        Key.MouseForward => Raylib.IsMouseButtonDown(MouseButton.Extra),
        // Other systems keep it for themselves
        Key.Command => OperatingSystem.IsMacOS() && (Raylib.IsKeyDown(KeyboardKey.LeftSuper) || Raylib.IsKeyDown(KeyboardKey.RightSuper)),
        _ => codes[(int)key] != KeyboardKey.Null && Raylib.IsKeyDown(codes[(int)key]),
    };

    static KeyboardKey Code(Key key)
    {
        if (others.TryGetValue(key, out var code)) return code;
        if (key is >= Key.F1 and <= Key.F12) return KeyboardKey.F1 + (key - Key.F1);
        if (key is >= Key.Keypad0 and <= Key.Keypad9) return KeyboardKey.Kp0 + (key - Key.Keypad0);
        return key is >= Key.Space and <= Key.Backquote ? (KeyboardKey)key : KeyboardKey.Null;
    }
}
