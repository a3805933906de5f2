using System.Globalization;

namespace Ferrowind;

/// A soldier, his clothes and his gun: all that friends see of each other before a match. It travels as a text such as "3,2,12".
public readonly record struct SoldierLook(int Soldier, int Clothes, int Gun)
{
    /// This player, as he will come into a match that gives him this body.
    public static SoldierLook Own(int body)
    {
        var (soldier, clothes) = DataManager.Instance.LookAs(body);
        return new(soldier, clothes, DataManager.Instance.Gamedata.equipedPrimaryGunId);
    }

    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Soldier},{Clothes},{Gun}");

    /// None for what nobody can look like. Later games may tell more.
    public static SoldierLook? Read(string? text)
    {
        int?[] parts = [.. (text ?? "")
            .Split(',').Select(part => int.TryParse(part, NumberStyles.None, CultureInfo.InvariantCulture, out int number) ? number : (int?)null)];
        return parts is [{ } soldier, { } clothes, { } gun, ..] && new SoldierLook(soldier, clothes, gun) is { IsKnown: true } look ? look : null;
    }

    bool IsKnown
    {
        get
        {
            var (people, gun, clothes) = (PlayerCombinationsHolder.Instance, Gun, Clothes);
            return people.GetplayerCombinationIdList(Soldier) != null && people.textureData.Exists(cloth => cloth.textureId == clothes)
                && WeaponUpgradeDataHolder.Instance.weaponUpgradeDataList.Exists(weapon => weapon.weaponId == gun);
        }
    }
}
