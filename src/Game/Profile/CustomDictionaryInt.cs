namespace Ferrowind;

/// Numbers by key, in the order in which the keys came. A missing key reads as 0.
public class CustomDictionaryInt
{
    public List<DictionaryAlternativeInt> customList = [];

    public int Count => customList.Count;

    /// Writing changes only what is there: Add and AddOrUpdate make entries.
    public int this[int key]
    {
        get => Index(key) is >= 0 and var at ? customList[at].value : 0;
        set
        {
            if (Contains(key)) AddOrUpdate(key, value);
        }
    }

    public int Index(int key)
    {
        for (int i = 0; i < customList.Count; i++)
            if (customList[i].key == key) return i;
        return -1;
    }

    public bool Contains(int key) => Index(key) >= 0;

    public void AddOrUpdate(int key, int value)
    {
        if (Index(key) is >= 0 and var at) customList[at].value = value;
        else customList.Add(new() { key = key, value = value });
        OnChanged();
    }

    /// Leaves the value of a key that is there.
    public void Add(int key, int value)
    {
        if (!Contains(key)) AddOrUpdate(key, value);
    }

    public void Remove(int key)
    {
        if (Index(key) is >= 0 and var at) customList.RemoveAt(at);
    }

    /// The first with the largest value above 0, else -1.
    public int FindKeyOfMaxValue()
    {
        var (key, most) = (-1, 0);
        foreach (var entry in customList)
            if (entry.value > most) (key, most) = (entry.key, entry.value);
        return key;
    }

    protected virtual void OnChanged()
    {
    }
}
