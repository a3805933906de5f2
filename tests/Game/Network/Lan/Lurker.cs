using System.Net;
using Ferrowind.Engine.Network;
using LiteNetLib;
using LiteNetLib.Layers;

namespace Ferrowind.Tests;

/// Comes into a lobby and doesn't play.
sealed class Lurker : IDisposable
{
    const int Streams = 16;

    readonly IPEndPoint host;
    readonly NetManager net;
    readonly bool asksForPlayer;

    public Lurker(int port, bool asksForPlayer = false, PacketLayerBase? layer = null)
    {
        this.asksForPlayer = asksForPlayer;
        host = new(IPAddress.Loopback, port);
        var listener = new EventBasedNetListener();
        listener.PeerConnectedEvent += _ => Enter();
        listener.PeerDisconnectedEvent += (_, _) => Leave();
        net = new(listener, layer) { AutoRecycle = true, IPv6Enabled = false, ChannelsCount = Streams };
        net.StartInManualMode(IPAddress.Loopback, IPAddress.IPv6Loopback, 0);
    }

    public bool IsIn { get; private set; }

    /// So often the host has let him go. He comes back at once.
    public int TimesOut { get; private set; }

    public void Step(float seconds)
    {
        net.PollEvents();
        if (!IsIn && net.FirstPeer is not { ConnectionState: ConnectionState.Outgoing }) net.Connect(host, Introduction.Write(new()).Written);
        net.ManualUpdate(seconds * 1000);
    }

    public void Send(ReadOnlySpan<byte> message, byte stream) => net.FirstPeer?.Send(message, stream, DeliveryMethod.ReliableOrdered);

    public void Dispose() => net.Stop();

    void Leave()
    {
        IsIn = false;
        TimesOut++;
    }

    void Enter()
    {
        IsIn = true;
        if (!asksForPlayer) return;
        Say(new FrameWriter().Begin(FrameKind.Loaded).Write(0));
        Say(new FrameWriter().Begin(FrameKind.AddPlayer).Write(0));
    }

    void Say(FrameWriter frame) => Send([0, .. frame.End()], 0);
}
