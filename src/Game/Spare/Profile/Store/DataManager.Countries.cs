/*
 * Stores the top countries as one text of "key-value" pairs, and a further figure under its own
 * key.
 */
namespace Ferrowind;

public sealed partial class DataManager
{
    public string SelectedCountryName = "";

    public void SaveTopTenCountries()
    {
        // An empty ranking leaves what was stored before untouched.
        if (topTenCountries.Count == 0) return;
        SaveData(Utility.ToCommaSeparateList(topTenCountries.Select(entry => $"{entry.Key}-{entry.Value}")), TopTenKey, true);
    }

    public void MaraDeshNoAnkdoSachvo() => SaveData(maraDeshNoAnkdo, OwnFigureKey, true);
}
