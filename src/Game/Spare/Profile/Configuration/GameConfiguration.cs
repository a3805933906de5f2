namespace Ferrowind;

/// Settings that hold for everybody who plays here, whatever the profile says.
public static class GameConfiguration
{
    public static bool IsDataSaved => SaveUtility.IsSaved(Constants.GameConfigurationDataString);

    public static float MouseSensitivity { get => Kept.MouseSensitivity; set => Kept = Kept with { MouseSensitivity = value }; }
    public static float MusicVolume { get => Kept.MusicVolume; set => Kept = Kept with { MusicVolume = value }; }
    public static bool SfxOn { get => Kept.SfxOn; set => Kept = Kept with { SfxOn = value }; }
    public static bool SelfDamage { get => Kept.SelfDamage; set => Kept = Kept with { SelfDamage = value }; }

    static Values Kept
    {
        get => SaveUtility.LoadData<Values>(Constants.GameConfigurationDataString) ?? new();
        set => SaveUtility.SaveData(value, Constants.GameConfigurationDataString);
    }

    sealed record Values(float MouseSensitivity = 1, float MusicVolume = 100, bool SfxOn = true, bool SelfDamage = true);
}
