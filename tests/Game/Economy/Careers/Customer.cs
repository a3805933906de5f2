namespace Ferrowind.Tests;

/// Buys, as soon as he can pay it, the gun that the menu recommends, an upgrade, and for diamonds what he has set his heart on.
sealed class Customer(Random luck, Action<string, Money> tell)
{
    const int Stock = 5, CheapestWishes = 3;

    Wish? wish;

    static MainMenuManager Hub => MainMenuManager.Instance;
    static GameData Profile => DataManager.Instance.Gamedata;

    public static bool HasAllGuns() => GunShelf.Primary.Shown.Concat(GunShelf.Secondary.Shown).All(GunTrade.Owns);

    /// Usually he saves for the guns that he carries. Who wants a treat takes any upgrade that he can pay.
    public void Shop(bool wantsTreat)
    {
        while (BuyGun() || FulfilWish()) { }
        Upgrade(wantsTreat);
        foreach (var supply in new[] { Hub.Supplies.Explosives[0], Hub.Supplies.Medkit })
            while (supply.Owned < Stock && Hub.Supplies.TryBuy(supply)) { }
    }

    bool BuyGun()
    {
        if (MainMenuRecommendItem.BestToBuyNow() is not { } gun) return false;
        Buy(NameOf(gun), GunTrade.PriceOf(gun), () => GunTrade.TryBuy(gun));
        Hub.gunSelectScript.Equip(gun);
        return true;
    }

    /// The cheapest comes first. Only when the guns he carries are as good as they get are the others' turn.
    void Upgrade(bool wantsTreat)
    {
        var upgrades = Profile.Unlockgun.customList.Where(gun => GunDeal.For(gun) is { Upgrade: true } or { FreeUpgrade: true }).Select(GunWeaponUpgrader.Of)
            .OrderBy(gun => (!GunSlots.IsEquipped(gun.gunId), PriceOf(gun).Gold));
        var next = upgrades.FirstOrDefault(gun => !wantsTreat || Wallet.Has(PriceOf(gun)));
        if (next == null || !Wallet.Has(PriceOf(next))) return;
        Buy($"{NameOf(next.gunId)} {next.upgradeLevel + 2}/{next.weaponUpgardes.Count}", PriceOf(next),
            () => new GunUpgrades(Hub.gunSelectScript).GunUpgradeProcess(next.gunId));
    }

    /// When he has all guns, his cash is for diamonds.
    bool FulfilWish()
    {
        wish ??= Wish.All().OrderBy(each => each.Diamonds).Take(CheapestWishes).MinBy(_ => luck.Next());
        if (wish == null) return false;
        var pack = ShopOffers.Instance.diamondPacks.MinBy(pack => (float)pack.cash / pack.diamonds);
        while (Profile.Diamond < wish.Diamonds && HasAllGuns() && Profile.Cash >= pack.cash) DiamondExchange.Buy(pack);
        if (Profile.Diamond < wish.Diamonds) return false;
        Buy(wish.Name, new(Diamonds: wish.Diamonds), wish.Buy);
        wish = null;
        return true;
    }

    void Buy(string name, Money price, Action buy)
    {
        var left = Wallet.Owned + -price;
        buy();
        Assert.Equal((name, left), (name, Wallet.Owned));
        tell(name, price);
    }

    static Money PriceOf(GunWeaponUpgrader gun) => new(Gold: Profile.FreeGunUpgrade > 0 ? 0 : gun.GetNextUpgradeParameters().price);
    static string NameOf(int gun) => WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(gun).name!;
}
