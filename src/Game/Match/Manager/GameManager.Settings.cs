namespace Ferrowind;

/// Settings that the player may change in mid-match.
public sealed partial class GameManager
{
    bool _autoFireOn = true, _autoAimOn = true, _sfxOn = true;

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

    /// The view is drawn to an enemy in the cross-hair.
    public bool AutoAimOn
    {
        get => _autoAimOn;
        set
        {
            _autoAimOn = value;
            if (LocalPlayer?.playerDetector is { } detector) detector.isAutoAimEnabled = value;
        }
    }

    public bool SfxOn
    {
        get => _sfxOn;
        set
        {
            _sfxOn = value;
            foreach (var player in playerList.Values) player.fpsController.Live()?.OnSfxSettingsChanged(value);
        }
    }

    public void OnAutoFirePropertyChanged(bool on) => AutoFireOn = on;
    public void OnSfxChanged(bool on) => SfxOn = on;
}
