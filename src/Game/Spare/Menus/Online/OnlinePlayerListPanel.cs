namespace Ferrowind;

public sealed partial class OnlinePlayerListPanel
{
    const int SecondsInRoom = 10;

    /// Friends who are expected, by their ids, with their names.
    public void SetWaitingPlayerList(IReadOnlyDictionary<string, string> friends)
    {
        foreach (var (id, name) in friends)
            if (!_waitingObject.ContainsKey(id)) _waitingObject[id] = JoinedPlayer.Build(places.content, null, name);
    }

    /// Leaves the room when the count has passed 0.
    public IEnumerator<Wait> RefreshingRoomEveryMinutes()
    {
        for (int left = SecondsInRoom; left >= 0; left--) yield return Wait.Seconds(1);
        Network.LeaveRoom(null);
    }
}
