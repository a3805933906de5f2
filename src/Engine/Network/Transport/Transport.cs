using System.Net;
using System.Net.Sockets;
using Ferrowind.Rooms;
using LiteNetLib;

namespace Ferrowind.Engine.Network;

/// Carries messages between games. With a window it has a thread of its own, so that a loading screen doesn't break the line;
/// without one it lives by the world's clock.
sealed class Transport : INetEventListener, IDoor, IDisposable
{
    const int MillisecondsUntilLost = 5000;
    const int MillisecondsOfRest = 5;
    const ushort MostPieces = 256; // of one message

    readonly World world;
    readonly ITransportUser user;
    readonly GuardedNetManager net;
    readonly ushort mostPiecesIn;
    readonly Queue<Action> reports = []; // without a thread the library reports in the middle of any call
    double lastUpdate;
    bool isOver;

    Transport(World world, ITransportUser user, byte streams, ushort mostPiecesIn)
    {
        (this.world, this.user, this.mostPiecesIn) = (world, user, mostPiecesIn);
        NetDebug.Logger ??= new BrokenDatagrams();
        net = new(this, this, isStepped: !HasThread)
        {
            AutoRecycle = true,
            IPv6Enabled = false,
            ChannelsCount = streams,
            UpdateTime = MillisecondsOfRest,
            DisconnectTimeout = MillisecondsUntilLost,
            MaxFragmentsCount = mostPiecesIn,
        };
    }

    public int Port => net.LocalPort;

    bool HasThread => world.Stage.Display != null;

    /// Port 0 takes any free one. Null when the port is taken.
    public static Transport? Start(World world, ITransportUser user, int port, byte streams, ushort mostPiecesIn = MostPieces)
    {
        var transport = new Transport(world, user, streams, mostPiecesIn) { lastUpdate = world.Time.Real };
        bool isOpen = transport.HasThread
            ? transport.net.Start(IPAddress.Any, IPAddress.IPv6Any, port)
            : transport.net.StartInManualMode(IPAddress.Loopback, IPAddress.IPv6Loopback, port);
        if (isOpen) world.Transports.Add(transport);
        return isOpen ? transport : null;
    }

    public void Connect(IPEndPoint to, ReadOnlySpan<byte> request) => net.Connect(to, request);

    /// Everything that has come since the last time reaches the user now.
    public void Receive()
    {
        if (!HasThread) Update();
        user.Line?.Advance(world.Time.Real);
        net.PollEvents();
        for (int due = reports.Count; due > 0; due--) reports.Dequeue()();
    }

    /// What comes waits for the game, which stands still.
    public void Listen()
    {
        if (HasThread) return;
        Update();
        net.PollEvents();
    }

    /// Lets what was sent in this frame leave at once.
    public void Flush()
    {
        if (HasThread) net.TriggerUpdate();
        else Update();
    }

    /// All messages arrive, in order.
    public void Send(NetPeer to, ReadOnlySpan<byte> message) => Send(to, message, 0, DeliveryMethod.ReliableOrdered);

    /// Only the newest message of the stream counts: it overtakes lost ones, and late ones are dropped.
    public void SendNewest(NetPeer to, ReadOnlySpan<byte> message, byte stream)
    {
        bool fits = message.Length <= to.GetMaxSinglePacketSize(DeliveryMethod.Sequenced);
        Send(to, message, stream, fits ? DeliveryMethod.Sequenced : DeliveryMethod.ReliableOrdered);
    }

    /// May get lost or come late.
    public void SendLoose(NetPeer to, ReadOnlySpan<byte> message) => Send(to, message, 0, DeliveryMethod.Unreliable);

    void Send(NetPeer to, ReadOnlySpan<byte> message, byte stream, DeliveryMethod how)
    {
        if (user.Line is not { } line)
        {
            Put(to, message, stream, how);
            return;
        }
        byte[] copy = message.ToArray();
        line.Carry(how == DeliveryMethod.ReliableOrdered, world.Time.Real, () => Put(to, copy, stream, how));
    }

    /// The library has one limit for both ways, and long messages go out only.
    void Put(NetPeer to, ReadOnlySpan<byte> message, byte stream, DeliveryMethod how)
    {
        if (message.Length > to.GetMaxSinglePacketSize(how)) net.MaxFragmentsCount = MostPieces;
        to.Send(message, stream, how);
        net.MaxFragmentsCount = mostPiecesIn;
    }

    void Update()
    {
        net.IsCut = user.Line is { IsCut: true };
        net.ManualUpdate((float)((world.Time.Real - lastUpdate) * 1000));
        lastUpdate = world.Time.Real;
    }

    public void Dispose()
    {
        isOver = true;
        world.Transports.Remove(this);
        net.Stop();
    }

    // ---- What the library reports

    byte? IDoor.Refuse(IPAddress from, ReadOnlySpan<byte> request) => user.Refuse(request);

    void INetEventListener.OnConnectionRequest(ConnectionRequest request)
    {
        if (user.Refuse(request.Data.GetRemainingBytesSpan()) is { } reason) request.RejectForce([reason]);
        else request.Accept();
    }

    void INetEventListener.OnPeerConnected(NetPeer peer)
    {
        peer.RepeatQuickly();
        Report(() => user.Joined(peer));
    }

    void INetEventListener.OnPeerDisconnected(NetPeer peer, DisconnectInfo info)
    {
        byte refusal = info.AdditionalData != null && info.AdditionalData.TryGetByte(out byte reason) ? reason : (byte)0;
        Report(() => user.Left(peer, info.Reason, refusal));
    }

    void INetEventListener.OnNetworkReceive(NetPeer peer, NetPacketReader reader, byte stream, DeliveryMethod how)
    {
        var message = reader.GetRemainingBytesSpan();
        if (how == DeliveryMethod.Unreliable && !user.MayComeLoose(message)) return;
        if (HasThread && user.Line == null)
        {
            if (!isOver) user.Received(peer, message);
            return;
        }
        byte[] copy = message.ToArray();
        if (user.Line is { } line) line.Carry(how == DeliveryMethod.ReliableOrdered, world.Time.Real, () => Report(() => user.Received(peer, copy)));
        else Report(() => user.Received(peer, copy));
    }

    void Report(Action what)
    {
        if (HasThread) Run(what);
        else reports.Enqueue(() => Run(what));
    }

    void Run(Action what)
    {
        if (!isOver) what();
    }

    void INetEventListener.OnNetworkReceiveUnconnected(IPEndPoint from, NetPacketReader reader, UnconnectedMessageType kind) { }
    void INetEventListener.OnNetworkError(IPEndPoint from, SocketError error) { }
    void INetEventListener.OnNetworkLatencyUpdate(NetPeer peer, int milliseconds) { }
}
