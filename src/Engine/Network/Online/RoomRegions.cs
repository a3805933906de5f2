namespace Ferrowind.Engine.Network;

/// The table "data/rooms": where each region's servers are.
sealed class RoomRegions
{
    public Dictionary<string, string> regions = [];

    public string AddressOf(string region) => regions.GetValueOrDefault(region, "");

    /// Regions that share their server are one, named after the first: else two friends there would miss each other.
    public string Shared(string region)
    {
        string address = AddressOf(region);
        return regions.Keys.FirstOrDefault(other => regions[other] == address, region);
    }
}
