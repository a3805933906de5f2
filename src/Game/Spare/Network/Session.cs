/*
 * Pays gold and cash that come as text into the wallet; the calls for one currency give "0" for
 * the other.
 */
using System.Globalization;
using Ferrowind;

namespace Ombiq.ferrowind2;

public sealed partial class GameManager
{
    public void SetGameGoldCurrency(string amount) => SetGameCurrency(amount, "0");
    public void SetGameCashCurrency(string amount) => SetGameCurrency("0", amount);

    /// What is no number brings nothing.
    public void SetGameCurrency(string gold, string cash) => Wallet.Pay(new(Cash: Parse(cash), Gold: Parse(gold)));
    /// <summary>
    /// "12" gives 12, while "1.5" and "3000000000", too large for an int, give 0.
    /// </summary>
    static int Parse(string amount) => int.TryParse(amount, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
