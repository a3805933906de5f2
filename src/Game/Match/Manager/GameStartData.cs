using System.Text.Json;
using System.Text.Json.Serialization;
using Prototype.NetworkLobby;

namespace Ferrowind;

/// The settings of a match, as they travel to every peer.
public sealed partial class GameStartData
{
    const int LongestRound = 60, MostPlayers = 16, LongestPause = 60;

    static readonly JsonSerializerOptions plain = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    public string mazeName = "WarehouseMaze";

    /// Seconds.
    public int buyTime = 10, freezeTime = 5;
    public int roundLimit = 1, noOfPlayers = 5, noOfBots;

    /// Minutes. Writing it here tells nobody; RoundTime does.
    public int roundTime = 5;
    public bool autoFire = true;

    public event Action<int>? roundTimeChangedAction;

    /// The lobby, if there is one, leads into the map's scene.
    [JsonIgnore]
    public string MazeName
    {
        get => mazeName;
        set
        {
            mazeName = value;
            if (LobbyManager.s_Singleton is { } lobby) lobby.PlayScene = $"{value}{MatchKind.Lan}";
        }
    }

    [JsonIgnore]
    public int RoundTime
    {
        get => roundTime;
        set
        {
            roundTime = value;
            roundTimeChangedAction?.Invoke(value);
        }
    }

    public string SerializeGameStartData() => JsonSerializer.Serialize(this, plain);

    /// None when the text is no such record, or one that no match can have.
    public static GameStartData? DeserializeGameStartData(string text)
    {
        try
        {
            return JsonSerializer.Deserialize<GameStartData>(text, plain) is { IsSound: true } data ? data : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    bool IsSound => mazeName != null && MapHolder.Instance.Find(mazeName) != null
        && roundTime is >= 1 and <= LongestRound && noOfPlayers is >= 1 and <= MostPlayers && noOfBots is >= 0 and <= MostPlayers
        && freezeTime is >= 0 and <= LongestPause && buyTime is >= 0 and <= LongestPause;
}
