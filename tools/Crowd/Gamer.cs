using System.Buffers.Binary;
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using LiteNetLib;

namespace Ferrowind.Crowd;

/// A game as busy as a real one: it looks for a room, moves its player and a bot in it, shoots, and goes on to the next room.
sealed class Gamer : INetEventListener
{
    const int BetweenStreams = 50, BetweenShots = 500, BeforeRetry = 1000, ShortestStay = 60_000, LongestStay = 240_000;
    const string Mode = "DeathMatch";

    readonly IPEndPoint[] servers;
    readonly Random random;
    readonly NetManager net;
    readonly Tally tally;
    readonly MessageWriter writer = new();
    readonly Hearing streams = new(), shots = new();
    int server, streamCount, shotCount, roomCount;
    string? elsewhere;
    double now, nextStream, nextShot, leaves, connects;

    public Gamer(IPEndPoint[] servers, int number, double connects, Tally tally)
    {
        (this.servers, this.connects, this.tally) = (servers, connects, tally);
        server = number % servers.Length;
        random = new(number);
        net = new(this) { AutoRecycle = true, IPv6Enabled = false, DisconnectTimeout = 5000 };
        net.StartInManualMode(IPAddress.Loopback, IPAddress.IPv6Loopback, 0);
    }

    /// His place in a room, or 0.
    public int Number { get; private set; }

    public void Step(double milliseconds)
    {
        now += milliseconds;
        net.PollEvents();
        if (connects <= now)
        {
            connects = double.MaxValue;
            net.Connect(servers[server], "");
        }
        if (Number != 0) Play();
        net.ManualUpdate((float)milliseconds);
    }

    public void Stop() => net.Stop();

    void Play()
    {
        if (now >= leaves)
        {
            Number = 0;
            Send(writer.Begin(Request.Leave).Bool(false));
            LookForRoom();
            return;
        }
        if (now >= nextStream)
        {
            nextStream += BetweenStreams;
            streamCount++;
            writer.Begin(Request.Stream).Byte(2);
            for (int view = 1; view <= 2; view++)
            {
                writer.Int(Views.Number(Number, view)).Short(streamCount & ushort.MaxValue).Byte(20);
                Stamp(writer, streamCount).Int(0).Int(0);
            }
            net.FirstPeer.Send(writer.Message, DeliveryMethod.Unreliable);
        }
        if (now >= nextShot)
        {
            nextShot += BetweenShots;
            writer.Begin(Request.Call).Byte(Target.Others).Int(Views.Number(Number, 1)).Byte(0).Text("Shoot", Limits.CallName);
            Send(Stamp(writer, ++shotCount));
        }
    }

    static MessageWriter Stamp(MessageWriter to, int count)
    {
        Span<byte> time = stackalloc byte[8];
        BinaryPrimitives.WriteInt64LittleEndian(time, Stopwatch.GetTimestamp());
        return to.Int(count).Bytes(time);
    }

    void Take(Hearing hearing, int sender, ref MessageReader stamp)
    {
        tally.Lost += hearing.Missing(sender, stamp.Int());
        tally.Add(Stopwatch.GetElapsedTime(BinaryPrimitives.ReadInt64LittleEndian(stamp.Bytes(8))).TotalMilliseconds);
    }

    void LookForRoom() => Send(writer.Begin(Request.JoinRandom).Text("crowd", Limits.Lobby).Byte(4).Properties(new() { ["gm"] = Mode }));

    void Create() => Send(writer.Begin(Request.Create).Text($"{net.LocalPort} {++roomCount}", Limits.RoomName).Text("crowd", Limits.Lobby).Byte(4)
        .Byte((byte)(RoomFlags.Visible | RoomFlags.Open)).Short(0).Short(0).Byte(1).Text("gm", Limits.PropertyName)
        .Properties(new() { ["gm"] = Mode, ["RT"] = 420 }));

    void Send(MessageWriter message) => net.FirstPeer.Send(message.Message, DeliveryMethod.ReliableOrdered);

    void INetEventListener.OnPeerConnected(NetPeer peer) =>
        Send(writer.Begin(Request.Hello).Byte(Limits.Protocol).Text("eu", Limits.Region).Text("1", Limits.Region));

    void INetEventListener.OnPeerDisconnected(NetPeer peer, DisconnectInfo disconnectInfo)
    {
        Number = 0;
        connects = now;
        if (elsewhere != null) return;
        tally.Ended++;
        server = (server + 1) % servers.Length;
        connects += BeforeRetry;
    }

    void INetEventListener.OnNetworkReceive(NetPeer peer, NetPacketReader reader, byte channelNumber, DeliveryMethod deliveryMethod)
    {
        var from = new MessageReader(reader.GetRemainingBytesSpan());
        switch ((Reply)from.Byte())
        {
            case Reply.Welcome when elsewhere != null:
                Send(writer.Begin(Request.Join).Text(elsewhere, Limits.RoomName).Bytes(new byte[Limits.SeatKey]));
                elsewhere = null;
                break;
            case Reply.Welcome:
                LookForRoom();
                break;
            case Reply.Refused:
                if ((Request)from.Byte() == Request.Join) LookForRoom();
                else Create();
                break;
            case Reply.Elsewhere:
                server = Array.IndexOf(servers, IPEndPoint.Parse(from.Text(byte.MaxValue)));
                elsewhere = from.Text(Limits.RoomName);
                peer.Disconnect();
                break;
            case Reply.Joined:
                from.Text(Limits.RoomName);
                from.Byte();
                Enter(from.Byte());
                break;
            case Reply.Left:
                int gone = from.Byte();
                streams.Forget(gone);
                shots.Forget(gone);
                break;
            case Reply.Called when Number != 0:
                int sender = from.Byte();
                from.Bytes(6);
                from.Text(Limits.CallName);
                Take(shots, sender, ref from);
                break;
            case Reply.Streamed when Number != 0:
                from.Byte();
                int view = from.Int();
                from.Bytes(3);
                Take(streams, Views.Owner(view)!.Value, ref from);
                break;
        }
    }

    void Enter(int number)
    {
        Number = number;
        tally.Joined++;
        streams.Forget();
        shots.Forget();
        leaves = now + random.Next(ShortestStay, LongestStay);
        nextStream = now + random.Next(BetweenStreams);
        nextShot = now + random.Next(BetweenShots);
    }

    void INetEventListener.OnConnectionRequest(ConnectionRequest request) => request.Reject();
    void INetEventListener.OnNetworkError(IPEndPoint endPoint, SocketError socketError) { }
    void INetEventListener.OnNetworkReceiveUnconnected(IPEndPoint remoteEndPoint, NetPacketReader reader, UnconnectedMessageType messageType) { }
    void INetEventListener.OnNetworkLatencyUpdate(NetPeer peer, int latency) { }
}
