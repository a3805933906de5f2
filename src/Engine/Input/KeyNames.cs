namespace Ferrowind.Engine.Input;

/// Keys by the names that stand on them and in the game's data: "A", "1", "Left Shift", "Mouse Left".
public static class KeyNames
{
    internal const int Count = (int)Key.WheelDown + 1;

    const string Signs = "'-,./;=[\\]`";

    public static bool IsMouse(this Key key) => key >= Key.MouseLeft;

    /// None for an unknown name.
    public static Key Parse(string name)
    {
        if (name.Length == 1) return OfCharacter(name[0]);
        return name.Any(char.IsLetter) && Enum.TryParse(name.Replace(" ", ""), ignoreCase: true, out Key key) ? key : Key.None;
    }

    /// What the player reads on a key's label.
    public static string Label(this Key key)
    {
        if (key is > Key.Space and < Key.Delete) return ((char)key).ToString();
        return key switch
        {
            Key.MouseLeft => "LMB",
            Key.MouseRight => "RMB",
            Key.MouseMiddle => "MMB",
            Key.Escape => "Esc",
            Key.Enter => "Enter",
            Key.LeftCtrl or Key.RightCtrl => "Ctrl",
            Key.LeftShift or Key.RightShift => "Shift",
            Key.LeftAlt or Key.RightAlt => "Alt",
            Key.WheelUp or Key.WheelDown => "Wheel",
            _ => key.ToString()
        };
    }

    static Key OfCharacter(char c) => c switch
    {
        >= 'a' and <= 'z' => (Key)(c - 'a' + 'A'),
        >= 'A' and <= 'Z' or >= '0' and <= '9' or ' ' => (Key)c,
        _ => Signs.Contains(c) ? (Key)c : Key.None
    };
}
