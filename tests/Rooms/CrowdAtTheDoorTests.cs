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
}
