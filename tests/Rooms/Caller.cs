using System.Net;
using LiteNetLib;

namespace Ferrowind.Rooms.Tests;

/// A game that reaches its server over the loopback. Time passes for both as the test says.
sealed class Caller : IDisposable
{
    readonly RoomServer server;
    readonly NetManager net;

    public Caller(RoomServer server, int protocol = Limits.Protocol, bool cutsMessages = false)
    {
        this.server = server;
        var listener = new EventBasedNetListener();
        net = new(listener, cutsMessages ? new CuttingLayer() : null) { AutoRecycle = true, IPv6Enabled = false, DisconnectTimeout = 60_000 };
        listener.PeerConnectedEvent += _ => Send(w => w.Begin(Request.Hello).Byte(protocol).Text("eu", 99).Text("1", 99));
        listener.NetworkReceiveEvent += (_, reader, _, _) => Inbox.Enqueue(reader.GetRemainingBytes());
        listener.PeerDisconnectedEvent += (_, info) => Ending = (Ending)info.AdditionalData.GetByte();
        net.StartInManualMode(IPAddress.Loopback, IPAddress.IPv6Loopback, 0);
        net.Connect(new IPEndPoint(IPAddress.Loopback, server.Port), "");
    }

    public Queue<byte[]> Inbox { get; } = new();
    public Ending? Ending { get; private set; }
    public NetPeer Line => net.FirstPeer;

    public void Send(Func<MessageWriter, MessageWriter> write) => net.FirstPeer.Send(write(new()).Message, DeliveryMethod.ReliableOrdered);

    public void Call(string name) => Send(w => w.Begin(Request.Call).Byte(Target.Others).Int(Views.LastOfScene).Byte(0).Text(name, 99));

    public void Enter(string room) => Send(w => w.Begin(Request.Join).Text(room, 99).Bytes(new byte[Limits.SeatKey]));

    public void Create(string room, Properties properties) => Send(w => w.Begin(Request.Create).Text(room, 99).Text("", 99).Byte(4)
        .Byte((byte)(RoomFlags.Open | RoomFlags.Visible)).Short(0).Short(0).Byte(0).Properties(properties));

    /// A deaf game says that it is there and takes nothing in.
    public void Step(bool isDeaf = false)
    {
        if (!isDeaf) net.PollEvents();
        net.ManualUpdate(16);
    }

    /// What comes within a second.
    public byte[] Next(Reply kind)
    {
        for (int i = 0; i < 60 && Inbox.Count == 0; i++)
        {
            Step();
            server.Step(16);
        }
        Assert.Equal(kind, (Reply)Inbox.Peek()[0]);
        return Inbox.Dequeue();
    }

    public void Dispose() => net.Stop();
}
