/*
 * Finds the machines behind a server's name, connects to them one after another and passes
 * messages on once one has welcomed this game. Find fills the queue, Receive tries the next
 * machine whenever isFree is set, and Joined says hello. A machine that leaves before its welcome
 * sets isFree again; one that leaves later ends the line for the user. When the queue is empty,
 * the user hears the last failure.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Ferrowind.Rooms;
using LiteNetLib;

namespace Ferrowind.Engine.Network;

/// A line to a room server. Where a name stands for several machines, the next one is tried when one doesn't take this game.
sealed class ServerLine : ITransportUser, IDisposable
{
    readonly World world;
    readonly RoomAddress place;
    readonly (string Region, string Version) realm;
    readonly Queue<IPEndPoint> untried = [];
    /// <summary>
    /// One writer serves all messages of this line, so each must be sent before the next Begin.
    /// </summary>
    readonly MessageWriter message = new();
    readonly Transport? transport;
    NetPeer? server;
    RoomAddress? told;
    string failure = "Unknown address";
    bool isFree, isWelcome, isOver;

    public ServerLine(World world, IServerUser user, RoomAddress place, (string Region, string Version) realm)
    {
        (this.world, User, this.place, this.realm) = (world, user, place, realm);
        transport = Transport.Start(world, this, port: 0, streams: 1);
        _ = Find(place.IsOwn ? $"{IPAddress.Loopback}" : place.Host);
    }

    public IServerUser User { get; set; }

    /// Where others find the server: as it says itself, else where this game has found it. Null for the rooms of a game on this computer.
    public RoomAddress? Address => told ?? (place.IsOwn ? null : place);
    public Line? Line => world.Rooms.Line;

    public MessageWriter Begin(Request request) => message.Begin(request);

    public void Send(MessageWriter written)
    {
        if (server != null) transport!.Send(server, written.Message);
    }

    public void SendLoose(MessageWriter written)
    {
        if (server != null) transport!.SendLoose(server, written.Message);
    }

    public void Receive()
    {
        // Comes first, as it may tell the user that the line has ended, and a user who then
        // disposes of the line sets isOver.
        if (isFree) TryNext();
        if (!isOver) transport?.Receive();
    }

    public void Flush() => transport?.Flush();

    public void Dispose()
    {
        isOver = true;
        transport?.Dispose();
    }

    /// Names are looked up beside the game: that can take seconds.
    async Task Find(string host)
    {
        IPAddress[] machines = [];
        try
        {
            machines = await Dns.GetHostAddressesAsync(host, AddressFamily.InterNetwork).ConfigureAwait(false);
        }
        catch (Exception e) when (e is SocketException or ArgumentException)
        {
            failure = e.Message;
        }
        // After the await this may be a thread of the pool, while Receive uses the queue and
        // isFree too; so the dispatcher makes the change. It also runs after a failed look-up: the
        // queue is then empty, and TryNext reports the failure.
        world.Dispatcher.Run(() =>
        {
            foreach (var machine in machines) untried.Enqueue(new(machine, place.Port));
            isFree = true;
        });
    }

    void TryNext()
    {
        // Cleared before connecting, so one attempt runs at a time until Left sets it again.
        isFree = false;
        if (transport != null && untried.TryDequeue(out var next)) transport.Connect(next, []);
        else User.Ended(failure);
    }

    byte? ITransportUser.Refuse(ReadOnlySpan<byte> request) => 0; // nobody is let in here

    void ITransportUser.Joined(NetPeer peer)
    {
        server = peer;
        Send(Begin(Request.Hello).Byte(Limits.Protocol).Text(realm.Region, Limits.Region).Text(realm.Version, Limits.Region));
    }

    void ITransportUser.Left(NetPeer peer, DisconnectReason why, byte refusal)
    {
        server = null;
        // A refusal of 0 means that the other side gave no reason of its own, so the library's
        // reason is kept.
        failure = refusal == 0 ? why.ToString() : ((Ending)refusal).ToString();
        if (isWelcome) User.Ended(failure);
        else isFree = true;
    }

    /// <summary>
    /// Nothing loose counts before the welcome, and afterwards only streamed state does.
    /// </summary>
    bool ITransportUser.MayComeLoose(ReadOnlySpan<byte> message) => isWelcome && message is [(byte)Reply.Streamed, ..];

    void ITransportUser.Received(NetPeer peer, ReadOnlySpan<byte> received)
    {
        if (isWelcome)
        {
            User.Received(received);
        }
        else if (received is [(byte)Reply.Welcome, _, .. var address])
        {
            // Set before the user hears of it, so that what follows goes to User.Received. Until
            // then any message but a welcome is ignored.
            isWelcome = true;
            // The address is the text behind the second byte. One that can't be read, or that
            // means the server's own computer, leaves told null, and Address falls back on the
            // place that was asked for.
            told = RoomAddress.Read(Encoding.ASCII.GetString(address)) is { IsOwn: false } known ? known : null;
            User.Welcomed();
        }
    }
}
