namespace Ferrowind.Careless;

/// Friends find each other, by one road and for one mode.
sealed class Meeting(Life life, Hands hands, Random luck, Road road, GameMode mode)
{
    const int LongestDelay = 40, ToArena = 12;

    /// Behind them waits a match, or the room before it.
    public static readonly string[] LastButtons = ["UiPlayOnline", "UiHost", "UiCreate", "UiJoin", "UiJoinFriend"];

    public static readonly GameMode[] Modes = [GameMode.DeathMatch, GameMode.TeamdeathMatch, GameMode.HardcoreMode, GameMode.SurvivalMatch];

    readonly string modeButton = $"{mode}";

    public Road Road => road;
    public int Host { get; private set; }

    /// All but the host, as they come.
    public int[] Guests { get; private set; } = [];

    /// Told in quick play, where one comes after the other: somebody is on his way into the match.
    public event Action<int>? Comes;

    public static Meeting Any(Life life, Hands hands, Random luck) => new(life, hands, luck, luck.Any(Enum.GetValues<Road>()), luck.Any(Modes));

    public void Meet(bool comesLate, float wait = ToArena)
    {
        Host = luck.Next(life.Seats.Count);
        Guests = [.. Enumerable.Range(0, life.Seats.Count).Where(who => who != Host)];
        Open();
        foreach (int who in comesLate ? Guests.SkipLast(1) : Guests) Join(who);
        if (road != Road.Quick) Want(Host, "UiPlay", comesLate ? ToArena : wait);
        if (comesLate)
        {
            Do(Host, Deed.Wait, "", luck.Next(LongestDelay));
            Join(Guests[^1]);
        }
        Do(Host, Deed.Wait, "", wait);
    }

    public void Join(int who)
    {
        switch (road)
        {
            case Road.Quick:
                Enter(who, "UiBattle", modeButton, "UiPlayOnline");
                Comes?.Invoke(who);
                break;
            case Road.Lan: Enter(who, "UiPlayTogether", "UiPlayLan", "UiJoin", "UiJoin"); break;
            case Road.Rooms: Enter(who, "UiPlayTogether", "UiCustomRooms", modeButton, "UiJoin"); break;
            default:
                Enter(who, "UiPlayTogether", "UiCustomRooms", "RoomName");
                Do(who, Deed.Paste, $"{Host}", 0.1f);
                Want(who, "UiJoinFriend", 2);
                break;
        }
    }

    void Open()
    {
        switch (road)
        {
            case Road.Quick: Join(Host); return;
            case Road.Lan: SetUp("UiHost", "UiPlayLan", "UiHost"); return;
            case Road.Rooms: SetUp("UiCreate", "UiCustomRooms", modeButton, "UiPublic"); return;
            default:
                SetUp("UiCreate", "UiCustomRooms", "UiPrivate");
                Want(Host, "UiCopyRoomName", 0.5f);
                break;
        }
    }

    void SetUp(string create, params string[] way)
    {
        Enter(Host, ["UiPlayTogether", .. way]);
        // Each road offers arenas of its own.
        var arenas = life.Seats[Host].Sight.Choices().Where(choice => choice.Path.Contains("/Maps/")).Select(choice => choice.Element.Name).ToArray();
        if (arenas.Length > 0) Want(Host, luck.Any(arenas), 0.5f);
        Want(Host, create, 1.5f);
    }

    void Enter(int who, params string[] buttons)
    {
        Do(who, Deed.Calm, "", 0.5f);
        foreach (string button in buttons) Want(who, button, 1.5f);
    }

    void Want(int who, string button, float wait) => Do(who, Deed.Want, button, wait);
    void Do(int who, Deed deed, string what, float wait) => hands.Do(new(who, deed, what, wait));
}
