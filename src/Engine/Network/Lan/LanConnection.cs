using System.Net;
using LiteNetLib;

namespace Ferrowind.Engine.Network;

/// The line between the host and one guest, as either sees it. The host is his own guest and has one, too.
public sealed class LanConnection
{
    internal LanConnection(int id, IPAddress address, NetPeer? peer) => (Id, Address, Peer) = (id, address, peer);

    public int Id { get; }
    public IPAddress Address { get; }

    /// None for the host's own.
    internal NetPeer? Peer { get; }
    internal bool IsOver { get; private set; }
    internal Patience Patience { get; } = new();

    /// The guest is in the same scene as the host: only then they talk about objects.
    internal bool IsPresent { get; set; }
    /// By then he has to be ready, or he goes.
    internal double Deadline { get; set; }
    internal LanLobbyPlayer? Player { get; set; }

    /// The host can't leave his own match in this way.
    public void Disconnect() => Disconnect([]);

    internal void Disconnect(Refusal why) => Disconnect([(byte)why]);

    void Disconnect(ReadOnlySpan<byte> farewell)
    {
        if (Peer == null) return;
        IsOver = true;
        Peer.Disconnect(farewell);
    }
}
