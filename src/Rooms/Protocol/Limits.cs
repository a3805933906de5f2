namespace Ferrowind.Rooms;

/// What a message may hold. Texts are measured in bytes of UTF-8.
public static class Limits
{
    public const int Protocol = 2;
    public const int Region = 40, Lobby = 40, RoomName = 120, PlayerName = 96, CallName = 64, Address = 255;
    public const int Players = 16, LastNumber = 250;
    public const int Properties = 24, PropertyName = 32, PropertyText = 1000, PropertyBytes = 4096, Shown = 8, ShownText = 60;
    public const int Call = 4096, Stream = 900, StreamPart = 60;
    public const int SeatKey = 16, ListedRooms = 50;
}
