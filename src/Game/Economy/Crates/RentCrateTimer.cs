namespace Ferrowind;

/// The crate with a gun on loan. Its time is kept beside the profile, and saved together with it.
public sealed class RentCrateTimer : CrateCooldown
{
    const string Key = "LastRentCrateTime";

    bool isSaved = true;

    protected override int Number => CrateScript.RentCrate;

    protected override DateTime End
    {
        get;
        set => (field, isSaved) = (value, false);
    }

    static DataManager Store => DataManager.Instance;

    protected override void OnCreate()
    {
        base.OnCreate();
        End = Store.LoadData<DateTime>(Key, usePrefs: false);
        DataManager.GameDataSaving += Save;
        DataManager.GameDataReplaced += () => End = default; // it was another player's
    }

    void Save()
    {
        if (!isSaved) Store.SaveData(End, Key, usePrefs: false);
        isSaved = true;
    }
}
