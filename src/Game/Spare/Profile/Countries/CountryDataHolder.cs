namespace Ferrowind;

public sealed partial class CountryDataHolder
{
    const int FirstCountry = 1;

    public Sprite? GetCountryFlagByName(string country) => Named(country).countryFlag;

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

    public List<string> GetPlayerNamesList(string country) => Named(country).playersName ?? [];
    CountryData Named(string name) => name.Length == 0 ? default : countryWisePlayers.Find(each => each.country == name);
}
