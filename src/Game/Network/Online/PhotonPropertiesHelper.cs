namespace Ferrowind;

/// What a room and its players tell about themselves. Only the master writes for the room; what is missing reads as nothing.
public static partial class PhotonPropertiesHelper
{
    public const string Mode = "gm", StartData = "GSD", RoundTime = "RT", RoundsPlayed = "RP", IsRoundRunning = "IGS", IsMasterReady = "MPR";
    public const int SecondsPerMinute = 60;

    const int LongestRound = 3600;

    static RoomClient Rooms => World.Current.Rooms;

    /// Tells the round that is played from all others.
    public static string Round => $"{Rooms.Current?.Name} {GetNoOfRoundsPlayedProperty()}";

    public static void SetGameStartProperty(bool started) => Set(IsRoundRunning, started);
    public static bool GetGameStartProperty() => Get(IsRoundRunning, false);
    public static void SetNoOfRoundsPlayedProperty(int rounds) => Set(RoundsPlayed, rounds);
    public static int GetNoOfRoundsPlayedProperty() => Get(RoundsPlayed, 0);
    public static void SetRoundTimeProperty(int seconds) => Set(RoundTime, seconds);

    /// 0 for a round that has not begun, and for what can't be true.
    public static int GetRemainingTimePropety() => Get(RoundTime, 0) is >= 0 and <= LongestRound and var seconds ? seconds : 0;

    /// At the start of a round: everybody wants to lead the match as long as no round is known to run.
    public static void MakeMeMasterClientIfNeeded()
    {
        if (!Rooms.InRoom || GetGameStartProperty()) return;
        SetGameStartProperty(true);
        if (!Rooms.IsMaster) NetworkManager.Instance.MakeMeMasterClient();
    }

    static T Get<T>(string name, T otherwise) => Rooms.Current?.Values.GetValueOrDefault(name) is T value ? value : otherwise;

    static void Set(string name, object value)
    {
        if (Rooms.Current is not { } room || !Rooms.IsMaster) return;
        room.Values[name] = value;
        room.Set(room.Values);
    }
}
