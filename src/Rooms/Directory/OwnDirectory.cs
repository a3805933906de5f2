namespace Ferrowind.Rooms;

/// Knows the rooms of one server.
public sealed class OwnDirectory(string address) : IRoomDirectory
{
    readonly HashSet<string> names = [];
    readonly Dictionary<string, OrderedDictionary<string, bool>> offered = [];

    public Task<bool> Claim(string room) => Task.FromResult(names.Add(room));

    public Task Tell(string room, string kind, bool isOffered)
    {
        names.Add(room);
        if (isOffered)
        {
            if (!offered.TryGetValue(kind, out var rooms)) offered.Add(kind, rooms = []);
            rooms.TryAdd(room, true);
        }
        else
        {
            Withdraw(room, kind);
        }
        return Task.CompletedTask;
    }

    public Task<string?> Find(string room) => Task.FromResult(names.Contains(room) ? address : null);

    public Task<(string Room, string Address)?> FindOffered(string kind) =>
        Task.FromResult<(string, string)?>(offered.TryGetValue(kind, out var rooms) ? (rooms.GetAt(0).Key, address) : null);

    public Task Forget(string room, string kind)
    {
        names.Remove(room);
        Withdraw(room, kind);
        return Task.CompletedTask;
    }

    void Withdraw(string room, string kind)
    {
        if (offered.TryGetValue(kind, out var rooms) && rooms.Remove(room) && rooms.Count == 0) offered.Remove(kind);
    }
}
