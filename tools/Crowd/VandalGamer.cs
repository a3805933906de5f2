using System.Net;
using Ferrowind.Rooms.Tests;
using LiteNetLib;

namespace Ferrowind.Crowd;

/// Sends damaged messages, and datagrams that are none, as fast as a server lets him. When he is cut off he comes back at once.
sealed class VandalGamer : NetManager
{
    const int MessagesAtOnce = 4, DatagramsAtOnce = 2;

    readonly IPEndPoint server;
    readonly Vandal mind;

    public VandalGamer(int seed, IPEndPoint server) : this(seed, server, new()) { }

    VandalGamer(int seed, IPEndPoint server, EventBasedNetListener listener) : base(listener)
    {
        (this.server, mind) = (server, new(seed));
        (AutoRecycle, IPv6Enabled) = (true, false);
        listener.PeerConnectedEvent += peer => peer.Send(mind.Hello, DeliveryMethod.ReliableOrdered);
        StartInManualMode(IPAddress.Loopback, IPAddress.IPv6Loopback, 0);
    }

    public long Sent { get; private set; }

    public void Step(int milliseconds)
    {
        PollEvents();
        if (FirstPeer is not { ConnectionState: ConnectionState.Connected or ConnectionState.Outgoing }) Connect(server, "");
        if (FirstPeer is { ConnectionState: ConnectionState.Connected } peer)
        {
            for (int i = 0; i < MessagesAtOnce; i++) peer.Send(mind.Message(), DeliveryMethod.ReliableOrdered);
            Sent += MessagesAtOnce;
        }
        for (int i = 0; i < DatagramsAtOnce; i++) _udpSocketv4.SendTo(mind.Message(), server);
        Sent += DatagramsAtOnce;
        ManualUpdate(milliseconds);
    }
}
