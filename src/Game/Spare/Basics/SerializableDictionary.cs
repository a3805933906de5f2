namespace Ferrowind;

/// A map that can be stored where only lists can.
public class SerializableDictionary<TKey, TValue> : Dictionary<TKey, TValue> where TKey : notnull
{
    public List<TKey> _keys = [];
    public List<TValue> _values = [];

    public void BeforeStoring() => (_keys, _values) = ([.. Keys], [.. Values]);

    /// What has no partner in the other list is dropped; a key that comes twice is an error.
    public void AfterLoading()
    {
        Clear();
        foreach (var (key, value) in _keys.Zip(_values)) Add(key, value);
    }
}
