namespace Ferrowind;

/// A list of ids in the profile: its changes go to the player's account, too.
public sealed class ObservableIntList
{
    const int NoPlace = -1; // what Index gives for a missing id

    public List<int> customList = [];

    public int Count => customList.Count;

    public int this[int position]
    {
        get => position == NoPlace ? 0 : customList[position];
        set
        {
            if (position == NoPlace) return;
            customList[position] = value;
            OnChanged();
        }
    }

    public bool Contains(int id) => customList.Contains(id);
    public int Index(int id) => customList.IndexOf(id);
    public void Clear() => customList.Clear();

    public void Add(int id, bool checkContains)
    {
        if (checkContains && Contains(id)) return;
        customList.Add(id);
        OnChanged();
    }

    /// Reports the id even when it is there already.
    public void AddOrUpdate(int id)
    {
        if (!Contains(id)) customList.Add(id);
        OnChanged();
    }

    public void Remove(int id)
    {
        if (customList.Remove(id)) OnChanged();
    }

    static void OnChanged() => DataManager.Instance.OnDataChanged();
}
