namespace Ferrowind;

/// One tab of the gun shop: its weapons, in the order of their table.
public sealed class GunShelf(params WeaponCategory[] categories)
{
    public static readonly GunShelf Primary = new(WeaponCategory.Primary);
    public static readonly GunShelf Secondary = new(WeaponCategory.Secondary);
    public static readonly GunShelf Premium = new(WeaponCategory.PremiumPrimary, WeaponCategory.PremiumSecondary);

    /// The med-kit among them, which is no weapon.
    public static readonly GunShelf Equipment = new(WeaponCategory.Explosive);

    public static readonly GunShelf[] All = [Primary, Secondary, Premium, Equipment];

    readonly WeaponCategory[] categories = categories;

    public int[] Weapons => [.. WeaponUpgradeDataHolder.Instance.weaponUpgradeDataList.Where(Holds).Select(weapon => weapon.weaponId)];

    /// The equipped weapon that stands here, else the first one.
    public int First
    {
        get
        {
            var profile = DataManager.Instance.Gamedata;
            return Of(profile.equipedPrimaryGunId) == this ? profile.equipedPrimaryGunId
                : Of(profile.equipedSecondaryGunId) == this ? profile.equipedSecondaryGunId
                : Weapons[0];
        }
    }

    /// Special guns are only given: who has none doesn't see them.
    public int[] Shown => [.. Weapons.Where(weapon => !DataManager.Instance.specialGunName.Contains(weapon) || GunTrade.Owns(weapon))];

    public static GunShelf? Of(int weapon)
    {
        var record = WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(weapon);
        return Array.Find(All, shelf => shelf.Holds(record));
    }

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

    bool Holds(WeaponUpgradeData weapon) => categories.Contains(weapon.weaponCategory) || this == Equipment && weapon.weaponId == DataManager.Instance.medkitId;
}
