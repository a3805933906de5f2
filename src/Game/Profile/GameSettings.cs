namespace Ferrowind;

/// What the player sets in the settings panel.
public sealed class GameSettings
{
    public float mouseSensitivity = 4;

    /// 0 to 10.
    public float musicVolume = 8;

    public bool sfxOn = true, selfDamage, leftHandControls, autoFire = true;
    public CloudRegionCode regionCode;
}
