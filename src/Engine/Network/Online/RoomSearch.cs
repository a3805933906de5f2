using Ferrowind.Rooms;
using RoomRefusal = Ferrowind.Rooms.Refusal;

namespace Ferrowind.Engine.Network;

/// The way into a room, one request at a time. When the room is on another server of the region, it leads there.
sealed class RoomSearch(World world, RoomClient client) : IDisposable
{
    const int MostDetours = 2;

    static readonly (string Room, byte[] Key) noSeat = ("", new byte[Limits.SeatKey]);

    (string Room, byte[] Key) seat = noSeat; // the last one, which a server may keep for a while
    Request? asked;
    Detour? detour;
    int detours;

    public bool IsRunning => asked != null;
    public bool HasSeat(string room) => seat.Room == room;
    public void ForgetSeat() => seat = noSeat;

    public void Ask(Request what, ServerLine line, MessageWriter message)
    {
        (asked, detours) = (what, 0);
        line.Send(message);
    }

    public MessageWriter WriteJoin(ServerLine line, string room) =>
        line.Begin(Request.Join).Text(room, Limits.RoomName).Bytes(HasSeat(room) ? seat.Key : noSeat.Key);

    /// The first line stands until the other server has let this game in: who finds that room gone is still in his lobby.
    public void Go(string address, string room)
    {
        EndDetour();
        if (!IsRunning) return;
        if (++detours > MostDetours || RoomAddress.Read(address) is not { } place) Fail(RoomRefusal.NotFound);
        else detour = new(world, client, this, place, room);
    }

    public void Arrive(ServerLine line)
    {
        detour = null;
        client.Move(line);
    }

    public void Succeed(Room room)
    {
        asked = null;
        seat = (room.Name, room.SeatKey);
    }

    public void Fail(RoomRefusal why)
    {
        EndDetour();
        if (asked is not { } what) return;
        asked = null;
        client.Fail(what, what == Request.JoinRandom ? RoomRefusal.NothingOffered : why); // what was found may be full or gone by then
    }

    public void Stop()
    {
        EndDetour();
        asked = null;
    }

    void IDisposable.Dispose() => Stop();

    public void Receive() => detour?.Receive();
    public void Flush() => detour?.Flush();

    void EndDetour()
    {
        detour?.Dispose();
        detour = null;
    }
}
