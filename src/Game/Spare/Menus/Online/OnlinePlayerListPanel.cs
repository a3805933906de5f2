namespace Ferrowind;

public sealed partial class OnlinePlayerListPanel
{
    /// Friends who are expected, by their ids, with their names.
    public void SetWaitingPlayerList(IReadOnlyDictionary<string, string> friends)
    {
        foreach (var (id, name) in friends)
            if (!_waitingObject.ContainsKey(id)) _waitingObject[id] = JoinedPlayer.Build(places.content, null, name);
    }
}
