/*
 * Keeps the ready status of a player among his values. Without a player of one's own, writing does
 * nothing and reading gives NotReady.
 */
namespace Ferrowind;

public static partial class PhotonPropertiesHelper
{
    const string ReadyStatus = "sts", NotReady = "Not Ready";

    public static void ChangeMyReadyStatus(string status)
    {
        if (Rooms.Me is { } me) SetReadyStatusOf(me, status);
    }

    public static string GetMyReadyStatus() => Rooms.Me is { } me ? GetReadyStatusOf(me) : NotReady;
    public static string GetReadyStatusOf(RoomPlayer player) => player.Values.GetValueOrDefault(ReadyStatus) as string ?? NotReady;

    public static void SetReadyStatusOf(RoomPlayer player, string status)
    {
        player.Values[ReadyStatus] = status;
        // Hands over the whole set of values, so the others go along with the status.
        player.Set(player.Values);
    }
}
