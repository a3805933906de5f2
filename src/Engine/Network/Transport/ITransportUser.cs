using LiteNetLib;

namespace Ferrowind.Engine.Network;

/// Hears what comes over a transport, on the world's thread.
interface ITransportUser
{
    /// A bad line, in tests.
    Line? Line { get; }

    /// The reason why the other one isn't let in, or null. Asked on any thread, and again for the same one.
    byte? Refuse(ReadOnlySpan<byte> request);
    void Joined(NetPeer peer);
    void Left(NetPeer peer, DisconnectReason why, byte refusal);
    void Received(NetPeer peer, ReadOnlySpan<byte> message);

    /// Whether such a message may come without a place in the order of all others. Anybody can send one in the other's name.
    bool MayComeLoose(ReadOnlySpan<byte> message) => false;
}
