namespace Ferrowind;

/// Settings that the player may change in mid-match.
public sealed partial class GameManager
{
    bool _sfxOn = true;

    public bool SfxOn
    {
        get => _sfxOn;
        set
        {
            _sfxOn = value;
            LocalPlayer?.fpsController.Live()?.OnSfxSettingsChanged(value);
        }
    }

    public void OnSfxChanged(bool on) => SfxOn = on;
}
