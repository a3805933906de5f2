namespace Ferrowind;

public sealed partial class DataManager
{
    const string GlobalRankPreference = "lastGlobalRank";

    /// Since the program was started.
    public int sessionKill, sessionVictory;

    public int currentGlobalRank;

    /// The rank that the player has seen last.
    public int LastGlobalRank
    {
        get => World.Preferences.GetInt(GlobalRankPreference);
        set => World.Preferences.Set(GlobalRankPreference, value);
    }
}
