namespace Ferrowind.Rooms;

/// Knows which room is where. Rooms and kinds are texts that only the servers understand.
public interface IRoomDirectory
{
    /// False when a room has this name already, on whatever server.
    Task<bool> Claim(string room);

    /// To be repeated every few seconds: the directory forgets rooms of which it hears nothing.
    Task Tell(string room, string kind, bool isOffered);

    /// The address of the room's server.
    Task<string?> Find(string room);

    /// Of all rooms of that kind, the one that has been offered longest.
    Task<(string Room, string Address)?> FindOffered(string kind);

    Task Forget(string room, string kind);
}
