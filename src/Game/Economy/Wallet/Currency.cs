using System.Globalization;

namespace Ferrowind;

/// One kind of money: how it looks, and where it comes from.
public sealed record Currency(string Picture, string CardPlace, Func<Money, int> In, Action Watch)
{
    public static readonly Currency Cash = new(Constants.MaxCash, "freeCash", money => money.Cash, () => Hub.OnFreeCashButtonClicked());
    public static readonly Currency Gold = new(Constants.Gold, "freeGold", money => money.Gold, () => Hub.OnFreeGoldButtonClicked());
    public static readonly Currency Diamonds = new(Constants.Diamond, "freeDiamond", money => money.Diamonds, () => Hub.OnFreeDiamondButtonClicked());

    public int Owned => In(Wallet.Owned);

    public int ForCard => In(new(Store.watchVideoCash, Store.watchVideoGold, 1));
    public int ForVictory => In(new(Store.victoryCash, Store.victoryGold, Store.victoryDiamond));
    public int InDoubleRewards => Store.Gamedata.Pending2XClaimData.pending2XClaims.Sum(claim => In(new(claim.cash, claim.gold, claim.diamond)));

    static MainMenuManager Hub => MainMenuManager.Instance;
    static DataManager Store => DataManager.Instance;

    /// In which something is paid.
    public static Currency Of(Money price) => price.Diamonds > 0 ? Diamonds : price.Gold > 0 ? Gold : Cash;

    public static string Format(int amount) => amount.ToString("N0", CultureInfo.InvariantCulture);
}
