namespace Ferrowind.Fights;

/// What one mission has taken.
public sealed class Chapter(int mission, double beganAt)
{
    const int SecondsPerMinute = 60;

    public int Mission { get; } = mission;
    public int Rounds { get; set; }
    public int Stars { get; private set; }
    public float Minutes { get; private set; }

    /// After its reward was paid.
    public Money Owned { get; private set; }
    public int Level { get; private set; }

    /// For somebody who wants to know what is missing.
    public static string Progress() =>
        string.Join(", ", MissionsManager.Instance!.CurrentMissionInPlay!.missionTasks.Select(task => $"{task.param} {task.currentValue}"));

    internal Chapter End(double now)
    {
        var profile = DataManager.Instance.Gamedata;
        (Stars, Minutes, Owned, Level) = (profile.CompletedMissions[Mission], (float)(now - beganAt) / SecondsPerMinute, Wallet.Owned, profile.Level);
        return this;
    }
}
