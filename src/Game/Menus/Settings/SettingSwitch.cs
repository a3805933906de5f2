namespace Ferrowind;

/// Shows whether something is on: a picture for each state, one over the other.
public sealed class SettingSwitch(Image on, Image off, Func<bool> isOn)
{
    public Image[] States => [on, off];

    public void Show() => (on.Object.Active, off.Object.Active) = (isOn(), !isOn());
}
