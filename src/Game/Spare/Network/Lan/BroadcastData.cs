using System.Text.Json;

namespace Ferrowind;

public sealed partial class BroadcastData
{
    /// With the names of its values.
    public static string SerializeBroadcastData(BroadcastData data) => JsonSerializer.Serialize(new
        { data.gameName, data.maxPlayers, data.joinedPlayerCount, data.availablePlayerCount, data.gameMode, data.mazeName });
}
