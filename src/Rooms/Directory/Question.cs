namespace Ferrowind.Rooms;

/// What the rooms ask the directory. The answer is a room and the address of its server, or null.
enum Question
{
    Claim,
    Find,
    FindOffered,
    /// Only among the rooms of this server.
    FindOfferedHere,
}
