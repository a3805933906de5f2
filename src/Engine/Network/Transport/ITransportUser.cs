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
}
