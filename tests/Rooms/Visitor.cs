namespace Ferrowind.Rooms.Tests;

/// A game as the server sees it.
sealed class Visitor(House house, int line)
{
    readonly MessageWriter writer = new();

    public int Line => line;
    public Queue<byte[]> Inbox { get; } = new();
    public Ending? Ending { get; set; }

    /// From the last room that he entered.
    public int Number { get; private set; }
    public byte[] SeatKey { get; private set; } = [];

    public void Send(Func<MessageWriter, MessageWriter> write)
    {
        house.Rooms.Receive(line, write(writer).Message);
        house.Deliver();
    }

    public void Create(string name, int maximum = 4, string mode = "", RoomFlags flags = RoomFlags.Visible | RoomFlags.Open,
        int playerLife = 0, int emptyLife = 0)
    {
        Properties properties = new() { ["gm"] = mode, ["RT"] = 420 };
        Send(w => w.Begin(Request.Create).Text(name, 255).Text("lobby", 99).Byte(maximum).Byte((byte)flags).Short(playerLife * 10).Short(emptyLife * 10)
            .Byte(2).Text("gm", 99).Text("C0", 99).Properties(properties));
    }

    public void Join(string name, byte[]? seatKey = null) =>
        Send(w => w.Begin(Request.Join).Text(name, 255).Bytes(seatKey ?? new byte[Limits.SeatKey]));

    public void JoinRandom(string mode = "", int maximum = 4) =>
        Send(w => w.Begin(Request.JoinRandom).Text("lobby", 99).Byte(maximum).Properties(new() { ["gm"] = mode }));

    public void Call(int view, string name, byte target = Target.Others, CallFlags flags = CallFlags.None, byte[]? arguments = null) =>
        Send(w => w.Begin(Request.Call).Byte(target).Int(view).Byte((byte)flags).Text(name, 99).Bytes(arguments ?? []));

    public void Stream(params int[] views) => Send(w =>
    {
        w.Begin(Request.Stream).Byte(views.Length);
        foreach (int view in views) w.Int(view).Short(7).Byte(2).Byte(1).Byte(2);
        return w;
    });

    /// The next message, which has to be of this kind.
    public MessageReader Take(Reply kind)
    {
        Assert.True(Inbox.TryDequeue(out var message), $"No {kind}");
        Assert.Equal(kind, (Reply)message[0]);
        return new(message.AsSpan(1));
    }

    public string Joined()
    {
        var joined = Take(Reply.Joined);
        string name = joined.Text(Limits.RoomName);
        joined.Byte();
        Number = joined.Byte();
        joined.Byte();
        joined.RoomFlags();
        SeatKey = joined.Bytes(Limits.SeatKey).ToArray();
        return name;
    }

    public Refusal Refused(Request request)
    {
        var refused = Take(Reply.Refused);
        Assert.Equal(request, (Request)refused.Byte());
        return (Refusal)refused.Byte();
    }

    /// What came, in words: "Came 2", "Called 1 SetHealth".
    public string Heard()
    {
        var heard = new List<string>();
        while (Inbox.TryDequeue(out var message)) heard.Add(Describe(message));
        return string.Join(", ", heard);
    }

    static string Describe(byte[] message)
    {
        var kind = (Reply)message[0];
        var from = new MessageReader(message.AsSpan(1));
        switch (kind)
        {
            case Reply.Called:
                byte sender = from.Byte();
                string master = from.Bool() ? " as master" : "";
                from.Int();
                from.Byte();
                return $"{kind} {sender}{master} {from.Text(Limits.CallName)}";
            case Reply.Left:
                return $"{kind} {from.Byte()}{(from.Bool() ? " for good" : "")}";
            case Reply.Came or Reply.Master or Reply.Changed:
                return $"{kind} {from.Byte()}";
            default:
                return $"{kind}";
        }
    }
}
