namespace Ferrowind;

/// The countries that a player may be from.
public sealed partial class CountryDataHolder
{
    static readonly WorldValue<CountryDataHolder> instance =
        new(() => DataTable.Read<CountryDataHolder>("countries", table => table.countryWisePlayers));

    public List<CountryData> countryWisePlayers = [];

    public static CountryDataHolder Instance => instance.Value;

    public CountryData GetCountryData(int cId) => countryWisePlayers.Find(each => each.countryId == cId);
    public string GetCountryNameById(int countryId) => GetCountryData(countryId).country ?? "";
}
