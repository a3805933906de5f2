using System.Text.Json.Serialization;

namespace Ferrowind;

public struct CountryData : IEquatable<CountryData>
{
    public string? country;
    public int countryId;

    [JsonPropertyName("countryFlag")]
    public string? flagPath;

    public List<string>? playersName;

    [JsonIgnore]
    public readonly Sprite? countryFlag => flagPath == null ? null : World.Current.Assets.Load<Sprite>(flagPath);

    /// The same country by its number or by its name.
    public readonly bool Equals(CountryData other) => countryId == other.countryId || !string.IsNullOrEmpty(other.country) && other.country == country;

    public static bool operator ==(CountryData one, CountryData other) => one.Equals(other);
    public static bool operator !=(CountryData one, CountryData other) => !one.Equals(other);

    public override readonly bool Equals(object? obj) => obj is CountryData other && Equals(other);

    /// Neither number nor name alone tells countries apart.
    public override readonly int GetHashCode() => 0;
}
