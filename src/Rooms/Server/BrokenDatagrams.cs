using LiteNetLib;

namespace Ferrowind.Rooms;

/// Counts what strangers send. Without it each broken datagram prints a line.
public sealed class BrokenDatagrams : INetLogger
{
    long count;

    /// So many since the last time.
    public long Take() => Interlocked.Exchange(ref count, 0);

    public void WriteNet(NetLogLevel level, string str, params object[] args) => Interlocked.Increment(ref count);
}
