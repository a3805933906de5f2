namespace Ferrowind;

/// What guns cost, and what happens when one pays. Each purchase is one change and one save of the profile.
public static class GunTrade
{
    static GameData Profile => DataManager.Instance.Gamedata;

    /// Premium guns are the offers of the shop for money, too, at the same price.
    public static Money PriceOf(int weapon)
    {
        var supplies = MainMenuManager.Instance.Supplies;
        if (supplies.Find(weapon) != null) return new(Cash: supplies.PriceOf(weapon));
        int diamonds = ShopOffers.Instance.offers.Find(offer => offer.weaponId == weapon).diamonds;
        return diamonds > 0 ? new(Diamonds: diamonds) : new(Cash: UnlockOf(weapon).price);
    }

    public static Money RentOf(int gun) => new(Cash: UnlockOf(gun).rentPrice);

    public static bool Owns(int gun) => Profile.Unlockgun.Contains(gun);

    /// It stays in the rack until the player takes it along.
    public static bool TryBuy(int gun) => Wallet.TryPay(PriceOf(gun), () => Profile.Unlockgun.AddOrUpdate(gun));

    /// Whoever rents a gun wants to try it now.
    public static bool TryRent(int gun) => Wallet.TryPay(RentOf(gun), () =>
    {
        Lend(gun, DataManager.Instance.rentGunTimeInMinutes);
        GunSlots.Equip(gun);
    });

    /// The caller saves the profile.
    public static void Lend(int gun, float minutes)
    {
        Profile.Unlockgun.AddOrUpdate(gun);
        Profile.RentgunsList.AddOrUpdate(gun);
        TimerConnection.Instance.UnlockItem(gun, InternetTime.CurrentUtcTime.AddMinutes(minutes));
        LNBase.ScheduleWeaponRentNotification(TimeSpan.FromMinutes(minutes), WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(gun).name ?? "");
    }

    static WeaponUnlockParameters UnlockOf(int gun) => WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(gun).weaponUnlockParameters;
}
