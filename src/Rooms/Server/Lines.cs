/*
 * Carries messages between LiteNetLib and Rooms, with the peer's id as the number of a line. The
 * manager runs in manual mode: Receive takes in what has arrived and leads to the listener
 * methods, which tell Rooms of connections, messages and departures, while Send and End go the
 * other way. players and addresses grow on connect and shrink on disconnect, and Refuse reads the
 * address counts. Rooms has to be set before the first request comes in, as the handlers use it
 * unchecked.
 */
using System.Net;
using System.Net.Sockets;
using LiteNetLib;

namespace Ferrowind.Rooms;

/// The players' connections. Everything happens on the thread that calls Receive and Advance.
sealed class Lines : ILines, IDoor, INetEventListener, IDisposable
{
    const int FromOneAddress = 16, TimeOut = 5000;
    const int MostPiecesOut = 100;
    /// Who takes in less than he is sent would fill the memory.
    const int MostWaiting = 1000;

    readonly Dictionary<int, NetPeer> players = [];
    readonly Dictionary<IPAddress, int> addresses = [];
    readonly SortedDictionary<Ending, int> endings = [];
    readonly Action<string> log;
    readonly GuardedNetManager net;

    public Lines(Action<string> log)
    {
        this.log = log;
        net = new(this, this, isStepped: true)
        {
            AutoRecycle = true, IPv6Enabled = false, DisconnectTimeout = TimeOut, MaxFragmentsCount = Pieces.MostIn, MaxPacketPerManualReceive = 1000,
        };
        // The logger is static, shared by the whole process. One that is already set stays, and
        // TakeReport counts datagrams only if it is a BrokenDatagrams.
        NetDebug.Logger ??= new BrokenDatagrams();
    }

    public Rooms? Rooms { get; set; }
    public int Port => net.LocalPort;
    public bool IsClosed { get; set; }

    /// <summary>
    /// With IPv6Enabled off, the IPv6 address only fills the parameter.
    /// </summary>
    public bool Open(IPAddress on, int port) => net.StartInManualMode(on, IPAddress.IPv6Loopback, port);

    /// Until something comes, or as long as that.
    public void Wait(int milliseconds) => net.Wait(milliseconds);
    public void Receive() => net.PollEvents();
    public void Advance(float milliseconds) => net.ManualUpdate(milliseconds);

    public void Send(int line, ReadOnlySpan<byte> message, bool mayGetLost)
    {
        if (!players.TryGetValue(line, out var player)) return;
        // The same setting limits messages in both directions, so it is raised from 8 to 100
        // pieces for this send and then lowered again. Left high, it would let players send in
        // messages just as long.
        net.MaxFragmentsCount = MostPiecesOut;
        player.Send(message, mayGetLost ? DeliveryMethod.Unreliable : DeliveryMethod.ReliableOrdered);
        net.MaxFragmentsCount = Pieces.MostIn;
    }

    public void End(int line, Ending why)
    {
        if (!players.TryGetValue(line, out var player)) return;
        endings[why] = endings.GetValueOrDefault(why) + 1;
        player.Disconnect([(byte)why]);
    }

    public void EndStuck()
    {
        // A Dictionary may lose entries while it is enumerated, so a disconnect handled within the
        // loop doesn't break it.
        foreach (var (line, player) in players)
            if (player.GetPacketsCountInReliableQueue(ordered: true) > MostWaiting || player.ArePilingUp()) End(line, Ending.TooMuch);
    }

    /// Whom the server had to cut off since the last report, if anybody.
    public string? TakeReport()
    {
        string? report = endings.Count == 0 ? null : $"Cut off: {string.Join(", ", endings.Select(e => $"{e.Value} {e.Key}"))}.";
        // Two players cut off and three datagrams give "Cut off: 2 TooMuch. 3 broken datagrams.";
        // with nobody cut off, report is null and TrimStart takes away the leading space.
        if (NetDebug.Logger is BrokenDatagrams broken && broken.Take() is > 0 and var count) report = $"{report} {count} broken datagrams.".TrimStart();
        endings.Clear();
        return report;
    }

    public void Dispose() => net.Stop(sendDisconnectMessages: true);

    public byte? Refuse(IPAddress from, ReadOnlySpan<byte> request)
    {
        if (IsClosed) return (byte)Ending.ServerStops;
        if (Rooms!.IsFull) return (byte)Ending.ServerFull;
        // An address with 15 connections gets its 16th, but no 17th. Loopback is exempt.
        return addresses.GetValueOrDefault(from) >= FromOneAddress && !IPAddress.IsLoopback(from) ? (byte)Ending.TooMuch : null;
    }

    void INetEventListener.OnConnectionRequest(ConnectionRequest request)
    {
        if (Refuse(request.RemoteEndPoint.Address, []) is { } reason) request.RejectForce([reason]);
        else request.Accept();
    }

    void INetEventListener.OnPeerConnected(NetPeer peer)
    {
        peer.RepeatQuickly();
        // Entered before Rooms hears of it, so that Rooms can already Send to this line or End it.
        players.Add(peer.Id, peer);
        addresses[peer.Address] = addresses.GetValueOrDefault(peer.Address) + 1;
        Rooms!.Connected(peer.Id, peer.Address);
    }

    void INetEventListener.OnPeerDisconnected(NetPeer peer, DisconnectInfo disconnectInfo)
    {
        // A peer that never got as far as OnPeerConnected has no entry, and must neither lower the
        // count nor reach Rooms.
        if (!players.Remove(peer.Id)) return;
        if (--addresses[peer.Address] == 0) addresses.Remove(peer.Address);
        Rooms!.Disconnected(peer.Id);
    }

    void INetEventListener.OnNetworkReceive(NetPeer peer, NetPacketReader reader, byte channelNumber, DeliveryMethod deliveryMethod)
    {
        // The span lies in the reader's buffer, which AutoRecycle takes back after this handler:
        // what has to last must be copied.
        var message = reader.GetRemainingBytesSpan();
        // Anybody can send it in this player's name, and nothing else leaves his game so.
        if (deliveryMethod == DeliveryMethod.Unreliable && message is not [(byte)Request.Stream, ..]) return;
        try
        {
            Rooms!.Receive(peer.Id, message);
        }
        catch (Exception e)
        {
            log($"A message ended its connection: {e}");
            peer.Disconnect();
        }
    }

    void INetEventListener.OnNetworkError(IPEndPoint endPoint, SocketError socketError) { }
    void INetEventListener.OnNetworkReceiveUnconnected(IPEndPoint remoteEndPoint, NetPacketReader reader, UnconnectedMessageType messageType) { }
    void INetEventListener.OnNetworkLatencyUpdate(NetPeer peer, int latency) { }
}
