using System.Net;
using System.Net.Sockets;
using LiteNetLib;
using LiteNetLib.Layers;

namespace Ferrowind.Rooms;

/// Answers everybody who asks for a connection, once for each request, and remembers little of it. Only who then says something more gets one: requests by the thousand, or under false addresses, cost nobody a place.
sealed class Doorkeeper(IDoor door) : PacketLayerBase(0)
{
    const int MostWaiting = 1 << 16, LongestRequest = 200, MostHeld = 1000;

    // LiteNetLib's packets: the kind and the number of the connection share a byte. In a request its time and the address that it was sent to follow, then what the game says.
    const int KindBits = 0x1F, NumberBits = 0x60, Request = 6, Accept = 7, Refusal = 8;
    const int HeadOfRequest = 18, TimeAt = 5, TimeSize = 8, SizeOfAccept = 15, SizeOfRefusal = 10;

    readonly Dictionary<IPEndPoint, byte[]> waiting = [];
    readonly Queue<IPEndPoint> order = [];
    readonly Queue<(IPEndPoint From, byte[] Packet)> held = [];
    readonly byte[] answer = new byte[SizeOfAccept];
    IPEndPoint? self;

    public Func<Socket>? Socket { get; set; }

    public override void ProcessInboundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int length)
    {
        int kind = data[0] & KindBits;
        if (endPoint is LiteNetPeer known)
        {
            // A new request would end his connection, and anybody could send it in his name.
            if (kind == Request && known.ConnectionState is ConnectionState.Connected or ConnectionState.Outgoing) length = 0;
        }
        else if (kind == Request)
        {
            if (length is > HeadOfRequest and <= LongestRequest) Answer(endPoint, data.AsSpan(0, length));
            length = 0;
        }
        else if (waiting.Remove(endPoint, out var request))
        {
            if (kind == Refusal) return; // he doesn't want any more
            Hold(endPoint, data.AsSpan(0, length));
            length = Put(request, data);
        }
        else if (endPoint.Equals(self) && held.TryDequeue(out var next))
        {
            endPoint = next.From;
            length = Put(next.Packet, data);
        }
    }

    public override void ProcessOutBoundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int offset, ref int length) { }

    void Answer(IPEndPoint to, ReadOnlySpan<byte> request)
    {
        int number = request[0] & NumberBits;
        request.Slice(TimeAt, TimeSize).CopyTo(answer.AsSpan(1));
        var said = request[Math.Min(HeadOfRequest + request[HeadOfRequest - 1], request.Length)..];
        if (door.Refuse(to.Address, said) is { } reason)
        {
            (answer[0], answer[SizeOfRefusal - 1]) = ((byte)(Refusal | number), reason);
            Send(to, SizeOfRefusal);
            return;
        }
        if (waiting.TryAdd(to, [])) order.Enqueue(to);
        waiting[to] = request.ToArray();
        if (order.Count > MostWaiting) waiting.Remove(order.Dequeue());
        (answer[0], answer[SizeOfRefusal - 1]) = (Accept, (byte)(number / (KindBits + 1)));
        Send(to, SizeOfAccept);
    }

    /// The request goes first. What he said after it comes in once more, by way of this socket itself.
    void Hold(IPEndPoint from, ReadOnlySpan<byte> packet)
    {
        if (held.Count >= MostHeld) held.Clear(); // some got lost on that way; who said it says it again
        held.Enqueue((from, packet.ToArray()));
        self ??= new(IPAddress.Loopback, ((IPEndPoint)Socket!().LocalEndPoint!).Port);
        Send(self, 1);
    }

    static int Put(byte[] packet, byte[] to)
    {
        packet.CopyTo(to, 0);
        return packet.Length;
    }

    void Send(IPEndPoint to, int size)
    {
        try
        {
            Socket!().SendTo(answer.AsSpan(0, size), SocketFlags.None, to);
        }
        catch (SocketException) { } // a network that has just gone: he asks again
    }
}
