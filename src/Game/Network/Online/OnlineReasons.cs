using Ferrowind.Rooms;

namespace Ferrowind;

/// Why somebody isn't where he wanted to be online: the terms of the sentences that he reads.
static class OnlineReasons
{
    public const string NoSuchRoom = "UiNoSuchRoom", OtherVersion = "friendOtherVersion";
    const string ServerFull = "serverFull", ServerOtherVersion = "serverOtherVersion";

    /// From what ended the line to this game's own server.
    public static string OfServer(string ending) => ending switch
    {
        nameof(Ending.ServerFull) => ServerFull,
        nameof(Ending.ServerStops) => "serverStops",
        nameof(Ending.OtherProtocol) => ServerOtherVersion,
        _ => Constants.showInternetDefualt,
    };

    /// The number is 0 when the friend's server wasn't reached; then the text says what ended the line.
    public static string OfRoom(short number, string why) => (number, why) switch
    {
        (0, nameof(Ending.ServerFull)) => ServerFull,
        (0, nameof(Ending.OtherProtocol)) or ((short)Refusal.OtherVersion, _) => OtherVersion,
        (0, _) => "friendNotReached",
        ((short)Refusal.Full, _) => Constants.roomFull,
        _ => NoSuchRoom,
    };

    /// Why the server opens no room, now and at the next try. Null for what passes by itself: the next name is another one.
    public static string? OfNewRoom(short number) => (Refusal)number switch
    {
        Refusal.NameTaken => null,
        Refusal.Full => ServerFull,
        Refusal.OtherVersion => ServerOtherVersion,
        _ => "serverOpensNone",
    };
}
