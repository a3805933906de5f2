namespace Ferrowind;

/// Turns the player's experience into levels, wherever it was paid.
static class LevelRise
{
    const int HighestLevel = 50;

    static GameData Profile => DataManager.Instance.Gamedata;

    /// False when it doesn't suffice. The menu celebrates the new level and pays for it; one that still waits there is not forgotten.
    public static bool Try()
    {
        int before = Profile.Level;
        while (LevelDataHolder.Instance.GetRequiredXP(Profile.Level) is > 0 and var needed && Profile.Experience > needed)
        {
            Profile.Experience -= needed;
            if (Profile.Level < HighestLevel) Profile.Level++;
        }
        if (Profile.Level == before) return false;
        var kept = World.Current.Preferences;
        if (kept.GetInt(LevelupgradePopup.OldLevelPreference) == kept.GetInt(LevelupgradePopup.NewLevelPreference))
            kept.Set(LevelupgradePopup.OldLevelPreference, before);
        kept.Set(LevelupgradePopup.NewLevelPreference, Profile.Level);
        return true;
    }
}
