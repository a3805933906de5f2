/*
 * Leads into rooms by invitation or back into the last private one, and answers questions about
 * players and rooms.
 */
namespace Ferrowind;

public sealed partial class NetworkManager
{
    /// <summary>
    /// Upper and lower case count in the search: "TeamdeathMatch" doesn't contain "DeathMatch", so
    /// neither is taken for the other.
    /// </summary>
    static readonly string[] modesInNames = ["DeathMatch", "SurvivalMatch", "TeamdeathMatch", "HardcoreMode", "FlagMode", "SurvivalBySlotmode", "BombMode"];

    public void JoinInvitedRoom(string name)
    {
        // The join is queued only when LeaveRoom calls back, not while one is still in the old
        // room.
        if (Rooms.InRoom) LeaveRoom(() => JoinedButtonAction += () => JoinRoomBy(name));
        else JoinRoomBy(name);
    }

    /// Back into the last private room of this game.
    public void RejoinRoom()
    {
        string name = World.Preferences.GetText(PrivateRoom);
        if (name != "" && !Rooms.Rejoin(name)) World.Preferences.Delete(PrivateRoom);
    }

    public RoomPlayer? GetMasterPlayerInRoom() => GetPlayerList().FirstOrDefault(player => player.IsMaster);
    public IReadOnlyList<RoomInfo> GetRoomList() => Rooms.Offered;

    /// Empty when it tells none.
    public static string GetGameModeFromRoomName(string name) => modesInNames.FirstOrDefault(name.Contains) ?? "";
}
