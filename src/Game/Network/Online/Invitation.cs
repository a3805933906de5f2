using Ferrowind.Rooms;

namespace Ferrowind;

/// The way into a friend's room, as one player sends it to another: the room's name and, unless a game on this computer has the room, where its server is.
public sealed record Invitation(string Room, RoomAddress? Server)
{
    public const int LongestText = Limits.RoomName + 1 + Limits.Address;
    const char At = '@';

    public override string ToString() => Server is { } server ? $"{Room}{At}{server}" : Room;

    /// None when the text says anything else.
    public static Invitation? Read(string text)
    {
        text = text.Trim();
        int at = text.LastIndexOf(At);
        string room = at < 0 ? text : text[..at];
        if (room == "" || room.Any(letter => char.IsWhiteSpace(letter) || char.IsControl(letter))) return null;
        if (at < 0) return new(room, null);
        return RoomAddress.Read(text[(at + 1)..]) is { IsOwn: false } server ? new(room, server) : null;
    }
}
