namespace Ferrowind;

/// The countries that a player may be from.
public sealed class CountryDataHolder
{
    const int FirstCountry = 1;

    static readonly WorldValue<CountryDataHolder> instance =
        new(() => DataTable.Read<CountryDataHolder>("countries", table => table.countryWisePlayers));

    public List<CountryData> countryWisePlayers = [];

    public static CountryDataHolder Instance => instance.Value;

    public CountryData GetCountryData(int cId) => countryWisePlayers.Find(each => each.countryId == cId);
    public string GetCountryNameById(int countryId) => GetCountryData(countryId).country ?? "";
    public Sprite? GetCountryFlagByName(string country) => Named(country).countryFlag;
    public List<string> GetPlayerNamesList(string country) => Named(country).playersName ?? [];

    /// An unknown country counts as the first.
    public int GetCountryIdByName(string countryName) => Named(countryName) is { country: not null } found ? found.countryId : FirstCountry;

    /// Different names in any order: as many as wanted, or all that there are.
    public List<string> RandomPlayerNamesList(string country, int playerCount)
    {
        var left = GetPlayerNamesList(country).Distinct().ToList();
        var chosen = new List<string>();
        while (chosen.Count < playerCount && left.Count > 0)
        {
            int at = World.Current.Random.Range(0, left.Count);
            chosen.Add(left[at]);
            left.RemoveAt(at);
        }
        return chosen;
    }

    CountryData Named(string name) => name.Length == 0 ? default : countryWisePlayers.Find(each => each.country == name);
}
