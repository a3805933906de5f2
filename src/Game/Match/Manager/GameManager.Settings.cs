namespace Ferrowind;

/// Settings that the player may change in mid-match.
public sealed partial class GameManager
{
    bool _autoFireOn = true, _sfxOn = true;

    /// Alone, the player's own setting counts; with others, that of the match.
    public bool AutoFireOn
    {
        get => _autoFireOn;
        set
        {
            _autoFireOn = value;
            if (LocalPlayer?.weaponManager.laserBeam is { } sight) sight.isAutoFireOn = value;
        }
    }

    public bool SfxOn
    {
        get => _sfxOn;
        set
        {
            _sfxOn = value;
            LocalPlayer?.fpsController.Live()?.OnSfxSettingsChanged(value);
        }
    }

    public void OnAutoFirePropertyChanged(bool on) => AutoFireOn = on;
    public void OnSfxChanged(bool on) => SfxOn = on;
}
