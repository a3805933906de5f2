namespace Ferrowind;

/// Whoever sets the computer's clock back gains no time: it goes on from the latest moment that the profile has seen.
public sealed class LatestTime : Component
{
    const string Key = "latestTime";

    static DataManager Store => DataManager.Instance;

    protected override void OnCreate()
    {
        var latest = Store.LoadData<DateTime>(Key, usePrefs: true);
        if (latest > World.Time.UtcNow) World.Time.UtcNow = latest;
        DataManager.GameDataSaving += () => Store.SaveData(World.Time.UtcNow, Key, usePrefs: true);
    }
}
