namespace Ferrowind;

/// Dollars that belong to no profile.
public static class CurrencyData
{
    /// Never below nothing.
    public static int GameDollars
    {
        get => SaveUtility.LoadData<int>(Constants.CurrencyDataString);
        set => SaveUtility.SaveData(Math.Max(0, value), Constants.CurrencyDataString);
    }
}
