namespace Ferrowind.Rooms;

/// A connected game.
sealed class Guest(int line, ILines lines, long now)
{
    public int Line => line;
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
