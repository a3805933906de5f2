namespace Ferrowind;

/// Sells for diamonds what the player then has for good.
public static class OfferTrade
{
    static MainMenuManager Hub => MainMenuManager.Instance;
    static GameData Profile => DataManager.Instance.Gamedata;

    public static bool Owns(ShopOffer offer) => offer.offer switch
    {
        ShopOffer.ProPack => Profile.hasPropackPurchased,
        ShopOffer.Booster => Profile.XpBoosterPurchased,
        ShopOffer.NoAdverts => Profile.AdFreePurchased,
        _ => Profile.Unlockgun.Contains(offer.weaponId),
    };

    public static void Buy(ShopOffer offer)
    {
        if (Owns(offer)) return;
        var price = new Money(Diamonds: offer.diamonds);
        if (!Wallet.TryPay(price, () => Give(offer))) Shortage.Tell(price);
        else if (offer.weaponId > 0) Hub.gunSelectScript.afterGunPurchasePanel.Open(offer.weaponId);
        else Hub.rewardPopup.OpenDailyBonusPopup(offer.Name, offer.picture, null, "CLOSE");
    }

    static void Give(ShopOffer offer)
    {
        switch (offer.offer)
        {
            case ShopOffer.ProPack: Hub.propackTimer.ProPackPurchased(); break;
            case ShopOffer.Booster: Hub.xpandBonusTimer.XpBoosterPurchased(); break;
            case ShopOffer.NoAdverts: Profile.AdFreePurchased = true; break;
            default: Profile.Unlockgun.AddOrUpdate(offer.weaponId); break;
        }
    }
}
