namespace Ferrowind;

/// Diamonds for cash.
public static class DiamondExchange
{
    public static void Buy(DiamondPack pack)
    {
        var price = new Money(Cash: pack.cash);
        if (!Wallet.TryExchange(price, new(Diamonds: pack.diamonds))) Shortage.Tell(price);
        else MainMenuManager.Instance.watchVideoRewardsPopup.OpenDiamondRewardPopup(null, pack.diamonds, receivedTitle: true);
    }
}
