namespace Ferrowind;

/// What the player can do about a weapon now.
public readonly record struct GunDeal
{
    const int LevelsAhead = 3; // from which on one may already rent it

    public bool Buy { get; private init; }
    public bool Rent { get; private init; }
    public bool Lock { get; private init; }
    public bool Equip { get; private init; }
    public bool Equipped { get; private init; }
    public bool Upgrade { get; private init; }
    public bool FreeUpgrade { get; private init; }

    /// It is only lent, and can be bought as soon as it has gone back.
    public bool BuyLater { get; private init; }

    public static GunDeal For(int weapon)
    {
        var shelf = GunShelf.Of(weapon);
        if (shelf == GunShelf.Equipment) return new() { Buy = true };
        return GunTrade.Owns(weapon) ? ForOwned(weapon) : ForMissing(weapon);
    }

    static GunDeal ForMissing(int weapon)
    {
        if (GunShelf.Of(weapon) == GunShelf.Premium) return new() { Buy = true };
        int ahead = WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(weapon).weaponUnlockParameters.fixedLevel - DataManager.Instance.Gamedata.Level;
        return new() { Buy = ahead <= 0, Rent = ahead <= LevelsAhead, Lock = ahead > 0 };
    }

    static GunDeal ForOwned(int gun)
    {
        var (profile, upgrader) = (DataManager.Instance.Gamedata, GunWeaponUpgrader.Of(gun));
        bool isEquipped = GunSlots.IsEquipped(gun);
        bool isLent = profile.RentgunsList.Contains(gun);
        bool canGrow = !isLent && upgrader.HasNextUpgrade && TimerUpgrader.Instance.ReadyTimeOf(gun) == null;
        return new()
        {
            Equip = !isEquipped, Equipped = isEquipped, Upgrade = canGrow && profile.FreeGunUpgrade <= 0, FreeUpgrade = canGrow && profile.FreeGunUpgrade > 0,
            BuyLater = isLent && !DataManager.Instance.specialGunName.Contains(gun) && ForMissing(gun).Buy,
        };
    }
}
