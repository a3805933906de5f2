/*
 * Checks the announcing of games in a local network with real UDP sockets, while a test world
 * supplies the time. One object repeats its payload, and listeners drain what has arrived with
 * Receive until it returns false. A second test sends bytes of zero from a plain socket and
 * expects nothing to be handed out. Both tests take their port from FreePort.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Ferrowind.Engine.Network;

namespace Ferrowind.Tests;

public sealed class DiscoveryTests
{
    [Fact]
    public void Everybody_who_listens_hears_of_a_game_once_a_second()
    {
        using var world = Play.World();
        using var _ = world.Enter();
        using LanDiscovery host = new(), seeker = new(), other = new();
        int port = FreePort();
        byte[] payload = Encoding.Unicode.GetBytes("TIGER's Host,5,DeathMatch,RuinMaze,4,1");
        Assert.True(seeker.Listen(port) && other.Listen(port));
        Assert.False(seeker.Listen(port));
        Assert.False(host.Broadcast(port, new byte[1025], 1000));
        Assert.True(host.Broadcast(port, payload, 1000));
        Assert.False(host.Broadcast(port, payload, 1000));

        // News goes out at about 0, 1 and 2 seconds: the first 1.1 s hold two, the span to 1.6 s
        // none, that to 2.1 s one. The other listener's wait unread until the next line.
        Assert.Equal([2, 0, 1], new[] { 1.1f, 0.5f, 0.5f }.Select(seconds => Heard(seeker, seconds)));
        Assert.True(Heard(other, 0) >= 3);
        host.Stop();
        Assert.Equal((0, false), (Heard(seeker, 3), host.IsBroadcasting));
        Assert.True(host.Listen(port));

        // A computer may have several networks: each brings the news once.
        int Heard(LanDiscovery by, float seconds)
        {
            world.Run(seconds);
            var heard = new List<string>();
            while (by.Receive(out string? address, out byte[]? received))
            {
                Assert.Equal(payload, received);
                heard.Add(address);
            }
            Assert.All(heard, address => Assert.StartsWith("::ffff:", address));
            // With two networks, 1.1 s bring four messages from two addresses: 4 / 2 = 2. Max
            // avoids a division by zero when none came.
            return heard.Count / Math.Max(1, heard.Distinct().Count());
        }
    }

    [Fact]
    public void What_others_send_to_the_port_is_no_game()
    {
        using var world = Play.World();
        using var _ = world.Enter();
        using var seeker = new LanDiscovery();
        using var stranger = new UdpClient();
        int port = FreePort();
        Assert.True(seeker.Listen(port));
        foreach (int length in new[] { 0, 1, 12, 500, 1400 }) stranger.Send(new byte[length], new IPEndPoint(IPAddress.Loopback, port));
        Assert.False(seeker.Receive(out string? _, out byte[]? _));
    }

    static int FreePort()
    {
        // Port 0 lets the system pick a free one, which is released on return.
        using var socket = new UdpClient(0);
        return ((IPEndPoint)socket.Client.LocalEndPoint!).Port;
    }
}
