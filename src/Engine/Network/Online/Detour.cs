using Ferrowind.Rooms;
using RoomRefusal = Ferrowind.Rooms.Refusal;

namespace Ferrowind.Engine.Network;

/// The way to a room on another server.
sealed class Detour : IServerUser, IDisposable
{
    const double Patience = 2;

    readonly World world;
    readonly RoomClient client;
    readonly RoomSearch search;
    readonly ServerLine line;
    readonly string room;
    readonly double until;

    public Detour(World world, RoomClient client, RoomSearch search, RoomAddress address, string room)
    {
        (this.world, this.client, this.search, this.room) = (world, client, search, room);
        line = new(world, this, address, client.Realm);
        until = world.Time.Real + Patience;
    }

    public void Receive()
    {
        if (world.Time.Real > until) search.Fail(RoomRefusal.NotFound);
        else line.Receive();
    }

    public void Flush() => line.Flush();
    public void Dispose() => line.Dispose();

    void IServerUser.Welcomed()
    {
        client.TellName(line);
        line.Send(search.WriteJoin(line, room));
    }

    void IServerUser.Received(ReadOnlySpan<byte> message)
    {
        if (message is [(byte)Reply.Joined, ..]) search.Arrive(line);
        client.Hear(message);
    }

    void IServerUser.Ended(string why) => search.Fail(RoomRefusal.NotFound);
}
