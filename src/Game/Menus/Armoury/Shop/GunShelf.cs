namespace Ferrowind;

/// One tab of the gun shop: its weapons, in the order in which one walks past them.
public sealed class GunShelf(params int[] weapons)
{
    public static readonly GunShelf Primary = new(0, 3, 4, 1, 12, 5, 2, 11, 7, 13, 6, 18, 17, 16, 14, 8, 19, 20, 21, 10, 9);
    public static readonly GunShelf Secondary = new(22, 24, 26, 27, 23, 28);
    public static readonly GunShelf Premium = new(40, 30, 25, 45, 44, 38, 41, 43, 42, 15, 46, 39);
    public static readonly GunShelf Equipment = new(29, 34, 35, 36, 33);

    public static readonly GunShelf[] All = [Primary, Secondary, Premium, Equipment];

    public int[] Weapons { get; } = weapons;

    /// The equipped weapon that stands here, else the first one.
    public int First
    {
        get
        {
            var profile = DataManager.Instance.Gamedata;
            return Weapons.Contains(profile.equipedPrimaryGunId) ? profile.equipedPrimaryGunId
                : Weapons.Contains(profile.equipedSecondaryGunId) ? profile.equipedSecondaryGunId
                : Weapons[0];
        }
    }

    /// Special guns are only given: who has none doesn't see them.
    public int[] Shown => [.. Weapons.Where(weapon => !DataManager.Instance.specialGunName.Contains(weapon) || GunTrade.Owns(weapon))];

    public static GunShelf? Of(int weapon) => Array.Find(All, shelf => shelf.Weapons.Contains(weapon));

    /// So many in a row, with this one among them; in its middle if it can be.
    public int[] Around(int weapon, int count)
    {
        int[] shown = Shown;
        int first = Math.Clamp(Array.IndexOf(shown, weapon) - count / 2, 0, Math.Max(0, shown.Length - count));
        return [.. shown.Skip(first).Take(count)];
    }

    /// So many steps further, and round again at the end.
    public int Beside(int weapon, int steps)
    {
        int[] shown = Shown;
        int place = Array.IndexOf(shown, weapon);
        return place < 0 ? shown[0] : shown[(place + steps + shown.Length) % shown.Length];
    }
}
