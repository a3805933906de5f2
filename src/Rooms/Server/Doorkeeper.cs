using System.Buffers.Binary;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using LiteNetLib;
using LiteNetLib.Layers;

namespace Ferrowind.Rooms;

/// Answers everybody who asks for a connection, once for each request, and remembers little of it.
/// Who then says something has to repeat a number that was in the answer, and only then gets one:
/// requests by the thousand, or under false addresses, cost nobody a place.
sealed class Doorkeeper(IDoor door, bool isStepped) : PacketLayerBase(0)
{
    const int MostWaiting = 1 << 16, MostHeld = 1000, LongestRequest = 200;

    // LiteNetLib's packets. The kind shares a byte with the connection's number;
    // then comes the time of the request, except in a request, which begins with the protocol.
    const int KindBits = 0x1F, NumberBits = 0x60, Request = 6, Accept = 7, Refusal = 8, Farewell = 14, Unknown = 15;
    const int HeadOfRequest = 18, TimeInRequest = 5, TimeSize = 8, NumberAt = 9, PeerAt = 11, SizeOfAccept = 15, SizeOfRefusal = 10, SizeOfLastWord = 2;

    /// Milliseconds without a word from somebody who is there.
    const int Silence = 1500;

    readonly Dictionary<IPEndPoint, Knock> waiting = [];
    readonly Queue<IPEndPoint> order = [];
    /// With a thread the library lets them in only when the game asks for news. Till then nobody knows them.
    readonly HashSet<IPEndPoint> onThreshold = [];
    readonly Queue<(IPEndPoint From, byte[] Packet)> held = [];
    readonly byte[] answer = new byte[SizeOfAccept];
    IPEndPoint? self;

    public Func<Socket>? Socket { get; set; }
    public bool IsCut { get; set; }

    public override void ProcessInboundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int length)
    {
        if (IsCut) length = 0;
        if (length == 0) return;
        int kind = data[0] & KindBits;
        if (endPoint is LiteNetPeer known)
        {
            // A new request would end his connection, and anybody could send it in his name.
            if (kind == Request && known.ConnectionState is ConnectionState.Connected or ConnectionState.Outgoing) length = 0;
            // The same goes for the last word that he knows nobody here. Who has spoken a moment ago doesn't mean it.
            if (kind == Unknown && length == SizeOfLastWord && known.TimeSinceLastPacket < Silence) length = 0;
            if (onThreshold.Count > 0) onThreshold.Remove(new(known.Address, known.Port));
        }
        else if (kind == Request)
        {
            onThreshold.Remove(endPoint);
            if (length is > HeadOfRequest and <= LongestRequest) Answer(endPoint, data.AsSpan(0, length));
            length = 0;
        }
        else if (waiting.TryGetValue(endPoint, out var knock))
        {
            length = Hear(knock, endPoint, kind, data, length);
        }
        else if (onThreshold.Contains(endPoint))
        {
            if (kind == Farewell) onThreshold.Remove(endPoint);
            length = 0; // he says it again
        }
        else if (endPoint.Equals(self) && held.TryDequeue(out var next))
        {
            endPoint = next.From;
            length = Put(next.Packet, data);
        }
    }

    public override void ProcessOutBoundPacket(ref IPEndPoint endPoint, ref byte[] data, ref int offset, ref int length)
    {
        if (IsCut) length = 0; // an empty one, which nobody hears
    }

    void Answer(IPEndPoint to, ReadOnlySpan<byte> request)
    {
        int number = request[0] & NumberBits;
        request.Slice(TimeInRequest, TimeSize).CopyTo(answer.AsSpan(1));
        if (door.Refuse(to.Address, request[Math.Min(HeadOfRequest + request[HeadOfRequest - 1], request.Length)..]) is { } reason)
        {
            answer[NumberAt] = reason;
            Send(to, Refusal | number, SizeOfRefusal);
            return;
        }
        // Who asks again, since an answer got lost, may have heard the first one after all.
        if (!waiting.TryGetValue(to, out var knock) || !request.SequenceEqual(knock.Request))
        {
            if (knock == null) order.Enqueue(to);
            waiting[to] = knock = new(request.ToArray(), RandomNumberGenerator.GetInt32(int.MaxValue));
            if (order.Count > MostWaiting) waiting.Remove(order.Dequeue());
        }
        answer[NumberAt] = (byte)(number / (KindBits + 1));
        BinaryPrimitives.WriteInt32LittleEndian(answer.AsSpan(PeerAt), knock.Secret);
        Send(to, Accept, SizeOfAccept);
    }

    /// Returns the length of what the library gets to see: nothing, or at last the request.
    int Hear(Knock knock, IPEndPoint from, int kind, byte[] data, int length)
    {
        bool isProof = kind == Unknown && length == SizeOfAccept;
        if (!isProof && kind != Refusal)
        {
            // A game that isn't known any more tells what it was told.
            if (length <= LongestRequest) knock.FirstWord ??= data[..length];
            Send(from, Unknown, 1);
            return 0;
        }
        if (isProof && BinaryPrimitives.ReadInt32LittleEndian(data.AsSpan(PeerAt)) != knock.Secret) return 0;
        waiting.Remove(from);
        if (!isProof) return length;
        if (isStepped && knock.FirstWord is { } word) Hold(from, word);
        if (!isStepped && onThreshold.Count < MostHeld) onThreshold.Add(from);
        return Put(knock.Request, data);
    }

    /// Comes in once more after the request, by way of this socket itself.
    void Hold(IPEndPoint from, byte[] packet)
    {
        if (held.Count >= MostHeld) held.Clear(); // some got lost on that way; who said it says it again
        held.Enqueue((from, packet));
        self ??= new(IPAddress.Loopback, ((IPEndPoint)Socket!().LocalEndPoint!).Port);
        Send(self, Unknown, 1);
    }

    static int Put(byte[] packet, byte[] to)
    {
        packet.CopyTo(to, 0);
        return packet.Length;
    }

    void Send(IPEndPoint to, int kind, int size)
    {
        answer[0] = (byte)kind;
        try
        {
            Socket!().SendTo(answer.AsSpan(0, size), SocketFlags.None, to);
        }
        catch (SocketException) { } // a network that has just gone: he asks again
    }

    sealed record Knock(byte[] Request, int Secret)
    {
        public byte[]? FirstWord { get; set; }
    }
}
