/*
 * Holds what is told about a match and turns it into a line of text and back.
 * SerializeBroadcastData and DeserializeBroadcastData rely on the same order of six pieces, so
 * they must change together. Setting either player count tells its listeners.
 */
using System.Globalization;

namespace Ferrowind;

/// How a host advertises his match.
public sealed partial class BroadcastData
{
    const int LongestName = 32, Pieces = 6;
    const char Between = ',';

    public string gameName = "", gameMode = nameof(GameMode.DeathMatch), mazeName = "";
    public int maxPlayers = 2;

    int joinedPlayerCount, availablePlayerCount;

    public event Action<int>? joinedValueChanged, availbleValueChanged;

    public int JoinedPlayerCount
    {
        get => joinedPlayerCount;
        set
        {
            // Stored before the event, so a listener that reads the property finds the new count.
            joinedPlayerCount = value;
            joinedValueChanged?.Invoke(value);
        }
    }

    public int AvailablePlayerCount
    {
        get => availablePlayerCount;
        set
        {
            availablePlayerCount = value;
            availbleValueChanged?.Invoke(value);
        }
    }

    /// <summary>
    /// The name "A,B" for 4 players, 1 of them joined, gives "AB,4,DeathMatch,maze,3,1": available
    /// comes before joined.
    /// </summary>
    public string SerializeBroadcastData() => string.Create(CultureInfo.InvariantCulture,
        $"{InOnePiece(gameName)},{maxPlayers},{gameMode},{mazeName},{availablePlayerCount},{joinedPlayerCount}");

    /// None when the text is no advertisement.
    public static BroadcastData? DeserializeBroadcastData(string text)
    {
        string[] pieces = text.Split(Between);
        // Pieces beyond the sixth are ignored.
        if (pieces.Length < Pieces || !IsNumber(pieces[1], out int players) || !IsNumber(pieces[4], out int available) || !IsNumber(pieces[5], out int joined))
            return null;
        return new()
        {
            gameName = InOnePiece(pieces[0]), maxPlayers = players, gameMode = pieces[2], mazeName = pieces[3],
            AvailablePlayerCount = available, JoinedPlayerCount = joined,
        };
    }

    /// A comma in a name would move all that follows it.
    static string InOnePiece(string name) => name.Replace($"{Between}", "").OneLine(LongestName);

    /// <summary>
    /// Accepts "-1", but neither " 4" nor an empty piece.
    /// </summary>
    static bool IsNumber(string piece, out int number) => int.TryParse(piece, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out number);
}
