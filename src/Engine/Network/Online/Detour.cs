using Ferrowind.Rooms;

namespace Ferrowind.Engine.Network;

/// The way to a room on another server.
sealed class Detour : IServerUser, IDisposable
{
    readonly World world;
    readonly RoomClient client;
    readonly RoomSearch search;
    readonly ServerLine line;
    readonly string room;
    readonly double until;

    public Detour(World world, RoomClient client, RoomSearch search, RoomAddress address, string room, double patience)
    {
        (this.world, this.client, this.search, this.room) = (world, client, search, room);
        line = new(world, this, address, client.Realm);
        until = world.Time.Real + patience;
    }

    public void Receive()
    {
        if (world.Time.Real > until) search.NotReached("No answer");
        else line.Receive();
    }

    public void Flush() => line.Flush();
    public void Dispose() => line.Dispose();

    void IServerUser.Welcomed()
    {
        client.TellName(line);
        line.Send(search.WriteJoin(line, room));
    }

    /// Until this game is in that room, only the answer to its question counts.
    void IServerUser.Received(ReadOnlySpan<byte> message)
    {
        if (message is [(byte)Reply.Joined, ..]) search.Arrive(line);
        if (message is [(byte)Reply.Joined or (byte)Reply.Refused or (byte)Reply.Elsewhere, ..]) client.Hear(message);
    }

    void IServerUser.Ended(string why) => search.NotReached(why);
}
