namespace Ferrowind.Rooms;

/// What the server tells a game: the first byte of a message, then its fields.
public enum Reply : byte
{
    /// The address under which others reach this server, empty when it was told none.
    Welcome = 64,
    /// Room's name, maximum, own number, master's number, RoomFlags, seat key, properties, list of players: number, is here (bool), name, properties.
    Joined,
    /// The Request that failed, Refusal.
    Refused,
    /// The room is on another server: its address, the room's name.
    Elsewhere,
    /// Number, name.
    Came,
    /// Number, for good (bool).
    Left,
    /// 0 for the room or a player's number, changed properties.
    Changed,
    /// Sender's number, whether he is master (bool), view, CallFlags, name, arguments up to the end.
    Called,
    /// The same as Request.Stream.
    Streamed,
    /// Number. Comes before the old master's Left.
    Master,
    /// RoomFlags.
    Flags,
    /// List of rooms: name, players, maximum, shown properties.
    Listed = 76,
}
