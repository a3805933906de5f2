using System.Globalization;

namespace Ferrowind;

/// When something ends, by weapon. It reaches the disk only together with the profile, which holds what was paid for it.
public sealed class Deadlines
{
    readonly string key; // and the weapon's id
    readonly Dictionary<int, DateTime> ends = [];
    readonly HashSet<int> unsaved = [];

    public Deadlines(string key)
    {
        this.key = key;
        foreach (int weapon in WeaponUpgradeDataHolder.Instance.weaponUpgradeDataList.Select(row => row.weaponId).Where(IsKept))
            ends[weapon] = DataManager.Instance.LoadData<DateTime>(Name(weapon), usePrefs: false);
        DataManager.GameDataSaving += Save;
        DataManager.GameDataReplaced += Forget;
    }

    public DateTime? Of(int weapon) => ends.TryGetValue(weapon, out var end) ? end : null;

    /// None: nothing ends any more.
    public void Set(int weapon, DateTime? end)
    {
        if (end is { } known) ends[weapon] = known;
        else ends.Remove(weapon);
        unsaved.Add(weapon);
    }

    /// Adds what has ended by now.
    public void FindDue(DateTime now, List<int> due)
    {
        foreach (var (weapon, end) in ends)
            if (end <= now) due.Add(weapon);
    }

    bool IsKept(int weapon) => DataManager.Instance.ExistsData(Name(weapon), usePrefs: false);
    string Name(int weapon) => key + weapon.ToString(CultureInfo.InvariantCulture);

    void Save()
    {
        foreach (int weapon in unsaved)
        {
            if (ends.TryGetValue(weapon, out var end)) DataManager.Instance.SaveData(end, Name(weapon), usePrefs: false);
            else DataManager.Instance.DeleteData(Name(weapon), usePrefs: false);
        }
        unsaved.Clear();
    }

    /// They were another player's.
    void Forget()
    {
        unsaved.UnionWith(ends.Keys);
        ends.Clear();
    }
}
