namespace Ferrowind;

/// The player wants something that he can't pay: he is told what is missing, and how to get it.
public static class Shortage
{
    static MainMenuManager Hub => MainMenuManager.Instance;

    public static void Tell(Money price)
    {
        if (price.Cash > Currency.Cash.Owned) Hub.notEnoughCashPopup.OpenNotEnoughCashPopup(price.Cash);
        else if (price.Gold > Currency.Gold.Owned) Hub.notEnoughGoldPopup.OpenNotEnoughGoldPopup(price.Gold);
        else if (price.Diamonds > Currency.Diamonds.Owned) Hub.notEnoughDiamondPopup.OpenNotEnoughDiamondPopup(price.Diamonds);
    }
}
