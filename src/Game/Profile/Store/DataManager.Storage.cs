namespace Ferrowind;

public sealed partial class DataManager
{
    static readonly WorldValue<string> ePassword = new(() => SaveKey.For(World.Current));

    /// The type's default when there is nothing under this name, or nothing that can be read.
    public T? LoadData<T>(string propertyName, bool usePrefs) => World.Saves.Load<T>(propertyName, Place(usePrefs), ePassword.Value);

    public List<T> LoadList<T>(string propertyName, bool usePrefs) => LoadData<List<T>>(propertyName, usePrefs) ?? [];

    /// On the disk when it returns; throws when it can't be saved.
    public void SaveData<T>(T value, string propertyName, bool usePrefs) => World.Saves.Save(propertyName, value, Place(usePrefs), ePassword.Value);

    public bool ExistsData(string propertyName, bool usePrefs) => World.Saves.Exists(propertyName, Place(usePrefs));
    public void DeleteData(string propertyName, bool usePrefs) => World.Saves.Delete(propertyName, Place(usePrefs));

    static SavePlace Place(bool usePrefs) => usePrefs ? SavePlace.Preferences : SavePlace.File;
}
