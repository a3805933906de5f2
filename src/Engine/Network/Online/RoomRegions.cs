namespace Ferrowind.Engine.Network;

/// The table "data/rooms": where each region's servers are.
sealed class RoomRegions
{
    public Dictionary<string, string> regions = [];
}
