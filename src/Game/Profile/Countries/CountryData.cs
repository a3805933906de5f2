using System.Text.Json.Serialization;

namespace Ferrowind;

public struct CountryData
{
    public string? country;
    public int countryId;

    [JsonPropertyName("countryFlag")]
    public string? flagPath;

    public List<string>? playersName;

    [JsonIgnore]
    public readonly Sprite? countryFlag => flagPath == null ? null : World.Current.Assets.Load<Sprite>(flagPath);
}
