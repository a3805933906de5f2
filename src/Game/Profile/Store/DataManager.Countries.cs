namespace Ferrowind;

/// How the countries of all players stand against each other.
public sealed partial class DataManager
{
    const string TopTenKey = "topTenCountries", OwnFigureKey = "maraDeshNoAnkdo", OwnPlaceKey = "maraDeshNoNumber";

    /// By country, the best first.
    public OrderedDictionary<int, int> topTenCountries = [];

    /// The own country's figure, and its place among the ten, from 1.
    public int maraDeshNoAnkdo, maraDeshNoNumber;

    public void LoadCountryRecords()
    {
        LoadTopTenCountriesFromDisk();
        MaraDeshNoAnkdoKadhjo();
        MaraDeshNoNumberKadhjo();
    }

    public void LoadTopTenCountriesFromDisk()
    {
        string? text = LoadData<string>(TopTenKey, true);
        if (string.IsNullOrEmpty(text)) return;
        topTenCountries.Clear();
        foreach (string entry in text.Split(','))
        {
            var pair = entry.Split('-');
            topTenCountries.Add(int.Parse(pair[0]), int.Parse(pair[1]));
        }
    }

    // Read (Kadhjo) and keep (Sachvo) both
    public void MaraDeshNoAnkdoKadhjo() => maraDeshNoAnkdo = LoadData<int>(OwnFigureKey, true);
    public void MaraDeshNoNumberKadhjo() => maraDeshNoNumber = LoadData<int>(OwnPlaceKey, true);
    public void MaraDeshNoNumberSachvo() => SaveData(maraDeshNoNumber, OwnPlaceKey, true);
}
