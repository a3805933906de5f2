using Ferrowind.Rooms;

namespace Ferrowind.Engine.Network;

/// How a new room is to be.
public sealed class RoomOptions
{
    const int TenthsOfSecond = 10;

    public string Lobby { get; init; } = "";
    public int Maximum { get; init; }
    /// Listed, and offered to random joins.
    public bool Visible { get; init; } = true;
    /// Lets new players in.
    public bool Open { get; init; } = true;
    /// Seconds for which a lost player's seat is kept, and an empty room.
    public float PlayerLife { get; init; }
    public float EmptyLife { get; init; }
    /// Properties that the lobby tells. A random join looks for a room that shows exactly what it expects.
    public string[] Shown { get; init; } = [];
    public Properties Values { get; init; } = [];

    internal MessageWriter Write(MessageWriter to)
    {
        var flags = (Visible ? RoomFlags.Visible : 0) | (Open ? RoomFlags.Open : 0);
        to.Text(Lobby, Limits.Lobby).Byte(Maximum).Byte((byte)flags);
        to.Short((int)(PlayerLife * TenthsOfSecond)).Short((int)(EmptyLife * TenthsOfSecond)).Byte(Shown.Length);
        foreach (string name in Shown) to.Text(name, Limits.PropertyName);
        return to.Properties(Values);
    }
}
