using System.Text.Json;

namespace Ferrowind;

/// The settings of a match, as they travel to every peer.
public sealed class GameStartData
{
    static readonly JsonSerializerOptions plain = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    public string mazeName = "WarehouseMaze";

    /// Seconds.
    public int buyTime = 10, freezeTime = 5;
    public int roundLimit = 1, noOfPlayers = 5, noOfBots;

    /// Minutes. Writing it here tells nobody; RoundTime does.
    public int roundTime = 5;
    public bool autoFire = true;

    public event Action<int>? roundTimeChangedAction;

    [System.Text.Json.Serialization.JsonIgnore]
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

    /// None when the text is no such record.
    public static GameStartData? DeserializeGameStartData(string text)
    {
        try
        {
            return JsonSerializer.Deserialize<GameStartData>(text, plain) is { mazeName: not null } data ? data : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
