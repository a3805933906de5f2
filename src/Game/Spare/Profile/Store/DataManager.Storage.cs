/*
 * Loads a list by key, with an empty one in place of null.
 */
namespace Ferrowind;

public sealed partial class DataManager
{
    public List<T> LoadList<T>(string propertyName, bool usePrefs) => LoadData<List<T>>(propertyName, usePrefs) ?? [];
}
