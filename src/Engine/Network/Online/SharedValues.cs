using Ferrowind.Rooms;

namespace Ferrowind.Engine.Network;

/// A table that all games of a room share. Only changes travel: two games that write different keys don't undo each other's.
sealed class SharedValues(ServerLine line, int number, Properties first)
{
    readonly Properties told = first;

    /// Changed at once; the others follow.
    public Properties Own { get; } = new(first);

    public void Set(Properties all)
    {
        var change = new Properties(all.Where(p => !Equals(told.GetValueOrDefault(p.Key), p.Value)));
        if (change.Count > 0) line.Send(line.Begin(Request.Set).Byte(number).Properties(change));
        Take(change);
    }

    public void Take(Properties change)
    {
        told.Apply(change);
        Own.Apply(change);
    }
}
