namespace Ferrowind.Rooms;

/// What the rooms ask the directory. The answer is a room and the address of its server, or null.
enum Question
{
    Claim,
    Find,
    FindOffered,
    /// Only among the rooms of this server.
    FindOfferedHere,
    /// Whether a guest here is the one to create the next room of a kind. Null when a guest of another server is about to.
    Announce,
}
