namespace Ferrowind;

public sealed partial class DataManager
{
    const string KeySetting = "FERROWIND_SAVE_KEY";

    string ePassword => World.Saves.Password(Environment.GetEnvironmentVariable(KeySetting) is { Length: > 0 } given ? given : null);

    /// The type's default when there is nothing under this name, or nothing that can be read.
    public T? LoadData<T>(string propertyName, bool usePrefs) => World.Saves.Load<T>(propertyName, Place(usePrefs), ePassword);

    /// When the other program has ended that plays with the first player's profile.
    public bool TryBecomeFirstPlayer()
    {
        if (!World.Saves.TryBecomeFirstPlayer()) return false;
        gamedata = null;
        return true;
    }

    /// On the disk when it returns, or as soon as the disk takes it.
    public void SaveData<T>(T value, string propertyName, bool usePrefs) => World.Saves.Save(propertyName, value, Place(usePrefs), ePassword);

    public bool ExistsData(string propertyName, bool usePrefs) => World.Saves.Exists(propertyName, Place(usePrefs));
    public void DeleteData(string propertyName, bool usePrefs) => World.Saves.Delete(propertyName, Place(usePrefs));

    static SavePlace Place(bool usePrefs) => usePrefs ? SavePlace.Preferences : SavePlace.File;
}
