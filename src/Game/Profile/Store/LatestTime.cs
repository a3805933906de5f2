namespace Ferrowind;

/// Whoever sets the computer's clock back gains no time, and loses none: it goes on from the latest moment that the profile has seen.
public sealed class LatestTime : Component
{
    const string Key = "latestTime", CountedKey = "countedTime";

    static DataManager Store => DataManager.Instance;

    protected override void OnCreate()
    {
        var latest = Store.LoadData<DateTime>(Key, usePrefs: true);
        // Earlier versions of the game kept the latest moment only.
        World.Time.GoOnFrom(latest, Store.ExistsData(CountedKey, usePrefs: true) ? Store.LoadData<DateTime>(CountedKey, usePrefs: true) : latest);
        DataManager.GameDataSaving += Save;
    }

    static void Save()
    {
        Store.SaveData(World.Current.Time.UtcNow, Key, usePrefs: true);
        Store.SaveData(World.Current.Time.Counted, CountedKey, usePrefs: true);
    }
}
