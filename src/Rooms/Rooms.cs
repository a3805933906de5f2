namespace Ferrowind.Rooms;

/// Rooms in which players meet, without sockets, clocks or tasks: they are told what came in, what the directory answered, and the time.
sealed class Rooms
{
    const int TimeForHello = 10_000, BetweenLooks = 100;
    const double MillisecondsPerSecond = 1000;

    readonly ILines lines;
    readonly Register register;
    readonly Reception reception;
    readonly Dictionary<int, Guest> guests = [];
    readonly MessageWriter message = new();
    long now, lookedAt;

    /// The address is what the directory says of this server's rooms.
    public Rooms(ILines lines, IDirectoryDesk directory, string address)
    {
        this.lines = lines;
        register = new(directory);
        reception = new(directory, address, register);
    }

    /// Where players anywhere reach this server. Empty when only they can know.
    public string PublicAddress { get; init; } = "";

    public int RoomCount => register.Count;

    /// Those who have said hello. Anybody can be silent a thousand times.
    public int PlayerCount { get; private set; }
    public bool IsFull => PlayerCount >= RoomServer.MostPlayers;

    public void Connected(int line, object home) => guests.Add(line, new(line, home, lines, now));

    public void Disconnected(int line)
    {
        if (!guests.Remove(line, out var guest)) return;
        guest.IsGone = true;
        if (guest.Realm != null) PlayerCount--;
        Leave(guest, mayReturn: true);
    }

    public void Receive(int line, ReadOnlySpan<byte> received)
    {
        if (!guests.TryGetValue(line, out var guest)) return;
        try
        {
            var from = new MessageReader(received);
            var request = (Request)from.Byte();
            if (!guest.Allowance.Take(request, received.Length, now)) End(guest, Ending.TooMuch);
            else if (guest.Realm == null) Greet(guest, request, ref from);
            else Handle(guest, request, ref from);
        }
        catch (BadMessageException)
        {
            if (guest.Realm == null || !guest.Lapses.Forgives(now / MillisecondsPerSecond)) End(guest, Ending.Malformed);
        }
    }

    public void Answer(int question, (string Room, string Address)? answer) => reception.Answer(question, answer);

    public void Live(long time)
    {
        now = time;
        if (now - lookedAt < BetweenLooks) return;
        lookedAt = now;
        foreach (var guest in guests.Values)
            if (register.IsClosed && guest.Room == null) End(guest, Ending.ServerStops);
            else if (guest.Realm == null && now - guest.Since >= TimeForHello) End(guest, Ending.Silent);
        register.Live(now);
        reception.Live(now);
    }

    /// From now on nobody finds these rooms, and who leaves his has to go to another server.
    public void Close() => register.Close();

    void Greet(Guest guest, Request request, ref MessageReader from)
    {
        if (request != Request.Hello) throw new BadMessageException("no hello");
        if (from.Byte() != Limits.Protocol)
        {
            End(guest, Ending.OtherProtocol);
            return;
        }
        var realm = new Realm(from.Text(Limits.Region), from.Text(Limits.Region));
        from.End();
        if (IsFull)
        {
            End(guest, Ending.ServerFull);
            return;
        }
        guest.Realm = realm;
        PlayerCount++;
        guest.Send(message.Begin(Reply.Welcome).Text(PublicAddress, Limits.Address));
    }

    void Handle(Guest guest, Request request, ref MessageReader from)
    {
        switch (request)
        {
            case Request.Name:
                string name = from.Text(Limits.PlayerName);
                from.End();
                guest.Name = name;
                break;
            case Request.List:
                string lobby = from.Text(Limits.Lobby);
                from.End();
                List(guest, lobby);
                break;
            case Request.Create or Request.Join or Request.JoinRandom:
                if (guest.Room == null && !guest.IsWaiting && !register.IsClosed) Search(guest, request, ref from);
                break;
            case >= Request.Leave and <= Request.Flags:
                if (guest.Room != null) Handle(guest, guest.Room, request, ref from);
                break;
            default:
                throw new BadMessageException("unknown request");
        }
    }

    void Search(Guest guest, Request request, ref MessageReader from)
    {
        if (request == Request.Create) reception.Create(guest, ref from);
        else if (request == Request.Join) reception.Join(guest, ref from);
        else reception.JoinRandom(guest, ref from);
    }

    void Handle(Guest guest, Room room, Request request, ref MessageReader from)
    {
        switch (request)
        {
            case Request.Stream: room.Stream(guest, ref from); break;
            case Request.Call: room.Call(guest, ref from); break;
            case Request.Leave:
                bool mayReturn = from.Bool();
                from.End();
                Leave(guest, mayReturn);
                break;
            case Request.Set:
                room.Set(guest, ref from);
                register.Tell(room, now);
                break;
            case Request.Flags:
                var flags = from.RoomFlags();
                from.End();
                room.SetFlags(guest, flags);
                register.Tell(room, now);
                break;
            case Request.Master:
                from.End();
                room.MakeMaster(guest, now);
                break;
        }
    }

    void List(Guest guest, string lobby)
    {
        var rooms = register.Listed(guest.Realm!, lobby).Take(Limits.ListedRooms).ToList();
        message.Begin(Reply.Listed).Byte(rooms.Count);
        foreach (var room in rooms) message.Text(room.Name, Limits.RoomName).Byte(room.Players).Byte(room.Maximum).Properties(room.ShownProperties);
        guest.Send(message);
    }

    void Leave(Guest guest, bool mayReturn)
    {
        if (guest.Room is not { } room) return;
        room.Leave(guest, mayReturn, now);
        register.Look(room, now);
        if (room is { LeftBy: not null, EmptyLife: > 0 }) register.Tidy(guest.Home);
    }

    void End(Guest guest, Ending why)
    {
        Disconnected(guest.Line);
        lines.End(guest.Line, why);
    }
}
