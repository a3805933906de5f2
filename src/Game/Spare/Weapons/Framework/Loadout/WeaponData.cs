/*
 * Keeps a dictionary of weapon names, loaded through DataManager when the instance is made and
 * saved whole after each change.
 */
namespace Ferrowind;

/// Which weapons are unlocked, by their names.
public sealed class WeaponData
{
    const string Key = nameof(WeaponData);

    static readonly WorldValue<WeaponData> _instance = new(() => new());

    /// <summary>
    /// Nothing stored gives an empty dictionary.
    /// </summary>
    readonly Dictionary<string, bool> weaponUnlockingData = DataManager.Instance.LoadData<Dictionary<string, bool>>(Key, usePrefs: false) ?? [];

    public static WeaponData Instance => _instance.Value;

    /// <summary>
    /// A name that isn't in the dictionary counts as locked.
    /// </summary>
    public bool IsWeaponUnlocked(string weaponName) => weaponUnlockingData.GetValueOrDefault(weaponName);

    public void SetWeaponLockState(string weaponName, bool isUnlocked)
    {
        weaponUnlockingData[weaponName] = isUnlocked;
        DataManager.Instance.SaveData(weaponUnlockingData, Key, usePrefs: false);
    }
}
