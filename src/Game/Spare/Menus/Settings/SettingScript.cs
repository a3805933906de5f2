namespace Ferrowind;

public sealed partial class SettingScript
{
    /// Pairs of "on" and "off": sound, left hand, auto fire.
    public Image[] checkBoxSprites => [.. switches.SelectMany(row => row.States)];
}
