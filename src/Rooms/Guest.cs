namespace Ferrowind.Rooms;

/// A connected game.
sealed class Guest(int line, object home, ILines lines, long now)
{
    public int Line => line;
    /// Where he comes from. Who connects anew comes from the same home.
    public object Home => home;
    public long Since => now;
    public Allowance Allowance { get; } = new(now);

    /// Null until its Hello.
    public Realm? Realm { get; set; }
    public string Name { get; set; } = " ";
    public Room? Room { get; set; }
    public Seat? Seat { get; set; }

    /// Waits for the answer to its last request for a room.
    public bool IsWaiting { get; set; }
    public bool IsGone { get; set; }

    public void Send(MessageWriter message, bool mayGetLost = false) => Send(message.Message, mayGetLost);
    public void Send(ReadOnlySpan<byte> message, bool mayGetLost = false) => lines.Send(line, message, mayGetLost);
}
