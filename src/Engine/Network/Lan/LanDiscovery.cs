using System.Diagnostics.CodeAnalysis;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;

namespace Ferrowind.Engine.Network;

/// Tells the local network of a game, or hears of others.
public sealed class LanDiscovery : IDisposable
{
    public const int LongestPayload = 1024;

    const int MostInAFrame = 32;

    // A key, a version and a subversion, each in four bytes: others may use the port for something else.
    static readonly byte[] head = [0x46, 0x65, 0x72, 0x72, 1, 0, 0, 0, 1, 0, 0, 0];

    // A computer without any network still finds its own games.
    static readonly IPAddress onlyHere = IPAddress.Parse("127.255.255.255");

    readonly World world = World.Current;
    readonly byte[] buffer = new byte[head.Length + LongestPayload + 1];
    Socket? socket;
    RoutineHandle repeating;
    long frame;
    int heardInFrame;

    public bool IsBroadcasting { get; private set; }

    /// Sends the payload now and again and again, until Stop. False when something runs already or can't be begun.
    public bool Broadcast(int port, byte[] payload, int milliseconds)
    {
        if (payload.Length > LongestPayload || !Open(socket => socket.EnableBroadcast = true)) return false;
        byte[] message = [.. head, .. payload];
        var places = Networks().DefaultIfEmpty(onlyHere).Select(address => new IPEndPoint(address, port)).ToArray();
        IsBroadcasting = true;
        repeating = world.Routines.Run(Repeat(message, places, milliseconds / 1000.0));
        return true;
    }

    /// Several games on one computer can listen. False when something runs already or the port is taken.
    public bool Listen(int port) => Open(socket =>
    {
        socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.ReuseAddress, true);
        socket.Bind(new IPEndPoint(IPAddress.Any, port));
    });

    /// The next thing heard, if there is any; the address looks like "::ffff:192.168.1.5".
    public bool Receive([NotNullWhen(true)] out string? address, [NotNullWhen(true)] out byte[]? payload)
    {
        (address, payload) = (null, null);
        if (socket == null || IsBroadcasting) return false;
        if (frame != world.Time.Frame) (frame, heardInFrame) = (world.Time.Frame, 0);
        while (payload == null && heardInFrame < MostInAFrame && socket.Poll(0, SelectMode.SelectRead))
        {
            heardInFrame++;
            EndPoint from = new IPEndPoint(IPAddress.Any, 0);
            try { payload = PayloadOf(buffer.AsSpan(0, socket.ReceiveFrom(buffer, ref from))); }
            catch (SocketException) { } // longer than any of ours, or a network that has just gone
            if (payload != null) address = ((IPEndPoint)from).Address.MapToIPv6().ToString();
        }
        return payload != null && address != null;
    }

    public void Stop()
    {
        world.Routines.Stop(repeating);
        socket?.Dispose();
        socket = null;
        IsBroadcasting = false;
    }

    public void Dispose() => Stop();

    bool Open(Action<Socket> prepare)
    {
        if (socket != null) return false;
        socket = new(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp) { Blocking = false };
        try
        {
            prepare(socket);
            return true;
        }
        catch (SocketException)
        {
            Stop();
            return false;
        }
    }

    /// In real time: a game that runs slowly is still found.
    IEnumerator<Wait> Repeat(byte[] message, IPEndPoint[] places, double seconds)
    {
        for (double due = 0; ; due = world.Time.Real + seconds)
        {
            while (world.Time.Real < due) yield return Wait.NextFrame;
            foreach (var place in places)
            {
                try { socket?.SendTo(message, place); }
                catch (SocketException) { } // a cable may be out for a while
            }
            yield return Wait.NextFrame;
        }
    }

    /// Null when it isn't one of ours. All payloads are texts of two bytes a letter.
    static byte[]? PayloadOf(ReadOnlySpan<byte> message) =>
        message.Length <= head.Length + LongestPayload && message.Length % 2 == 0 && message.StartsWith(head) ? message[head.Length..].ToArray() : null;

    /// The address in each network at which all in it listen.
    static IEnumerable<IPAddress> Networks() =>
        from card in NetworkInterface.GetAllNetworkInterfaces()
        where card.OperationalStatus is OperationalStatus.Up or OperationalStatus.Unknown && card.NetworkInterfaceType != NetworkInterfaceType.Loopback
        from own in card.GetIPProperties().UnicastAddresses
        where own.Address.AddressFamily == AddressFamily.InterNetwork
        let mask = own.IPv4Mask.GetAddressBytes()
        select new IPAddress([.. own.Address.GetAddressBytes().Zip(mask, (part, kept) => (byte)(part | ~kept))]);
}
