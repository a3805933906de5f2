using Ferrowind.Rooms;

namespace Ferrowind.Tests;

/// One server's view of the list that all servers of a region share.
sealed class SharedList(string address, Dictionary<string, (string Address, string Kind, bool IsOffered)> rooms) : IRoomDirectory
{
    public Task<bool> Claim(string room) => Task.FromResult(rooms.TryAdd(room, (address, "", false)));

    public Task Tell(string room, string kind, bool isOffered)
    {
        rooms[room] = (address, kind, isOffered);
        return Task.CompletedTask;
    }

    public Task<string?> Find(string room) => Task.FromResult(rooms.TryGetValue(room, out var found) ? found.Address : null);

    public Task<(string Room, string Address)?> FindOffered(string kind) => Task.FromResult<(string, string)?>(
        rooms.FirstOrDefault(room => room.Value.Kind == kind && room.Value.IsOffered) is { Key: { } name } room ? (name, room.Value.Address) : null);

    public Task Forget(string room, string kind)
    {
        rooms.Remove(room);
        return Task.CompletedTask;
    }
}
