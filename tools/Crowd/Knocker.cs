using System.Buffers.Binary;
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Ferrowind.Crowd;

/// Asks a server to let him in, again and again, and never says who he is: from always new ports of one address, or under false ones.
/// Then he acts as if he had heard the answer.
sealed class Knocker
{
    const int UntilServerIsOpen = 1500, BetweenSteps = 2, MostPorts = 1000, HeadSize = 18, AddressSize = 16;

    static readonly byte[] ping = [4, 2, 0];

    readonly IPEndPoint server;
    readonly int perSecond;
    readonly bool isMasked;
    readonly CancellationToken end;
    readonly Thread thread;
    readonly Random random = new(1);

    public Knocker(int perSecond, bool isMasked, IPEndPoint server, CancellationToken end)
    {
        (this.perSecond, this.isMasked, this.server, this.end) = (perSecond, isMasked, server, end);
        thread = new(Run);
        thread.Start();
    }

    long Sent { get; set; }
    long Answers { get; set; }

    /// Returns what he did, in words.
    public string Join()
    {
        thread.Join();
        return $"{Sent} asked to be let in{(isMasked ? " under false addresses" : "")} and got {Answers} answers.";
    }

    void Run()
    {
        end.WaitHandle.WaitOne(UntilServerIsOpen); // else he may have the server's port
        var clock = Stopwatch.StartNew();
        Queue<Socket> open = [];
        while (!end.WaitHandle.WaitOne(BetweenSteps))
        {
            for (long due = (long)(clock.Elapsed.TotalSeconds * perSecond); Sent < due; Sent++) open.Enqueue(Knock());
            while (open.Count > MostPorts) Close(open.Dequeue());
        }
        while (open.TryDequeue(out var socket)) Close(socket);
    }

    Socket Knock()
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        socket.Bind(new IPEndPoint(isMasked ? new([127, Part(), Part(), Part()]) : IPAddress.Loopback, 0));
        socket.SendTo(Request(), server);
        if (isMasked) socket.SendTo(ping, server);
        return socket;

        byte Part() => (byte)random.Next(1, byte.MaxValue);
    }

    void Close(Socket socket)
    {
        Span<byte> answer = stackalloc byte[64];
        for (; socket.Available > 0; Answers++) socket.Receive(answer);
        socket.Dispose();
    }

    /// As LiteNetLib writes it.
    static byte[] Request()
    {
        var request = new byte[HeadSize + AddressSize];
        (request[0], request[1], request[HeadSize - 1]) = (6, 13, AddressSize);
        BinaryPrimitives.WriteInt64LittleEndian(request.AsSpan(5), Stopwatch.GetTimestamp());
        return request;
    }
}
