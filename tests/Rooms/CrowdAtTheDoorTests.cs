using System.Net;
using System.Net.Sockets;
using LiteNetLib;

namespace Ferrowind.Rooms.Tests;

/// Who never says who he is takes nobody's place.
public sealed class CrowdAtTheDoorTests : IDisposable
{
    const int Requests = 3 * RoomServer.MostPlayers, AtOnce = 100;

    readonly RoomServer server = RoomServer.Open(IPAddress.Loopback, port: 0)!;

    public void Dispose() => server.Dispose();

    [Fact]
    public void Each_datagram_gets_one_answer_and_leaves_nothing_behind()
    {
        byte[] request = RequestOf(), ping = [4, 2, 0];
        var place = new IPEndPoint(IPAddress.Loopback, server.Port);
        int answers = 0;
        for (int i = 0; i < Requests / AtOnce; i++)
        {
            Socket[] strangers = [.. Enumerable.Range(0, AtOnce).Select(_ => Open())];
            foreach (var stranger in strangers) stranger.SendTo(request, place);
            server.Step(16);
            foreach (var stranger in strangers) stranger.SendTo(ping, place); // as if he had heard the answer
            for (int step = 0; step < 100; step++) server.Step(16);
            foreach (var stranger in strangers)
            {
                while (stranger.Available > 0 && stranger.Receive(new byte[100]) > 0) answers++;
                stranger.Dispose();
            }
        }
        Assert.Equal(2 * Requests, answers);
        Assert.Equal(0, server.PlayerCount);
        using var honest = new Caller(server);
        honest.Next(Reply.Welcome);
        Assert.Equal(1, server.PlayerCount);
    }

    [Fact]
    public void Nobody_fills_the_memory_with_messages_that_never_end()
    {
        using var honest = new Caller(server);
        honest.Next(Reply.Welcome);
        using var bad = new Caller(server, cutsMessages: true);
        bad.Next(Reply.Welcome);
        for (int i = 0; i < 10; i++) bad.Send(w => w.Begin(Request.Name).Bytes(new byte[5000]));
        for (int i = 0; i < 100 && bad.Ending == null; i++)
        {
            bad.Step();
            honest.Step();
            server.Step(16);
        }
        Assert.Equal((Ending.TooMuch, null), (bad.Ending, honest.Ending));
    }

    /// Whoever knows a player's address can send a few bytes in his server's name, or in his.
    [Fact]
    public void Nobody_ends_the_connection_of_another_by_a_few_bytes()
    {
        using var player = new Caller(server);
        player.Next(Reply.Welcome);
        var keeper = new Doorkeeper(new OpenDoor(), isStepped: true);
        Assert.Equal(0, Heard([15, 1]));
        Assert.Equal(1, Heard([15])); // the honest question of who has asked for a connection

        int Heard(byte[] datagram)
        {
            IPEndPoint from = player.Line;
            int length = datagram.Length;
            keeper.ProcessInboundPacket(ref from, ref datagram, ref length);
            return length;
        }
    }

    [Fact]
    public void What_comes_loose_and_makes_no_sense_is_dropped()
    {
        using var player = new Caller(server);
        player.Next(Reply.Welcome);
        player.Send(w => w.Begin(Request.Name).Text("Ann", Limits.PlayerName));
        for (byte kind = 0; kind < 20; kind++) player.Line.Send([kind, 200, 1], DeliveryMethod.Unreliable);
        for (int i = 0; i < 100; i++)
        {
            player.Step();
            server.Step(16);
        }
        Assert.Equal((null, 1), (player.Ending, server.PlayerCount));
    }

    /// As games with a window are: the line lives on a thread of its own, and the host looks up only now and then.
    [Fact]
    public async Task A_host_who_is_busy_still_lets_everybody_in_and_misses_no_word()
    {
        const int Guests = 5, Words = 10, HostIsBusy = 500, LongestWait = 1000;
        int heard = 0, answers = 0;
        EventBasedNetListener atHost = new(), atGuests = new();
        atHost.ConnectionRequestEvent += request => request.Accept();
        atHost.NetworkReceiveEvent += (guest, _, _, _) =>
        {
            heard++;
            guest.Send([1], DeliveryMethod.ReliableOrdered);
        };
        atGuests.PeerConnectedEvent += host =>
        {
            for (int i = 0; i < Words; i++) host.Send(new byte[50], DeliveryMethod.ReliableOrdered);
        };
        atGuests.NetworkReceiveEvent += (_, _, _, _) => answers++;
        GuardedNetManager[] all = [.. Enumerable.Range(0, 1 + Guests)
            .Select(i => new GuardedNetManager(i == 0 ? atHost : atGuests, new OpenDoor(), isStepped: false) { AutoRecycle = true, IPv6Enabled = false })];
        foreach (var net in all) Assert.True(net.Start(IPAddress.Loopback, IPAddress.IPv6Loopback, 0));
        foreach (var guest in all[1..]) guest.Connect(new IPEndPoint(IPAddress.Loopback, all[0].LocalPort), "");
        for (int i = 0; i < LongestWait && answers < Guests * Words; i++)
        {
            await Task.Delay(i == 0 ? HostIsBusy : 50);
            foreach (var net in all.Reverse()) net.PollEvents();
        }
        foreach (var net in all) net.Stop();
        Assert.Equal((Guests * Words, Guests * Words), (heard, answers));
    }

    static Socket Open()
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        return socket;
    }

    /// What a game sends first.
    static byte[] RequestOf()
    {
        using var listener = Open();
        var net = new NetManager(new EventBasedNetListener()) { IPv6Enabled = false };
        net.StartInManualMode(IPAddress.Loopback, IPAddress.IPv6Loopback, 0);
        net.Connect((IPEndPoint)listener.LocalEndPoint!, "");
        byte[] request = new byte[200];
        int length = listener.Receive(request);
        net.Stop();
        return request[..length];
    }

    sealed class OpenDoor : IDoor
    {
        public byte? Refuse(IPAddress from, ReadOnlySpan<byte> request) => null;
    }
}
