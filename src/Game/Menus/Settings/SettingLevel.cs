namespace Ferrowind;

/// A setting from 0 to 10 with its number. It acts as soon as it is moved.
public sealed class SettingLevel
{
    readonly Func<float> kept;

    public SettingLevel(Slider slider, Text number, Func<float> kept, Action<float> keep)
    {
        (Slider, Number, this.kept) = (slider, number, kept);
        slider.Changed += value =>
        {
            keep(value);
            ShowNumber();
        };
    }

    public Slider Slider { get; }
    public Text Number { get; }

    public void Show()
    {
        Slider.Value = kept();
        ShowNumber();
    }

    void ShowNumber() => Number.Value = $" {Slider.Value}/10";
}
