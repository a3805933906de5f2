namespace Ferrowind;

public sealed partial class SettingScript
{
    const int Sensitivity = 0, Music = 1;

    public Slider[] settingSliders => [.. levels.Select(level => level.Slider)];
    public Text[] sliderValueText => [.. levels.Select(level => level.Number)];

    /// Pairs of "on" and "off": sound, left hand, auto fire.
    public Image[] checkBoxSprites => [.. switches.SelectMany(row => row.States)];

    public void SoundSlider(int Values) => settingSliders[Music].Value += Values;
    public void RotationSensitivitySlider(int Values) => settingSliders[Sensitivity].Value += Values;

    /// Nobody hears of the sounds any more.
    public void MainMenuEnabled() => sfxSettingsChanged = null;
}
