using Ferrowind.Rooms;
using RoomRefusal = Ferrowind.Rooms.Refusal;

namespace Ferrowind.Engine.Network;

/// The way into a room, one request at a time. When the room is on another server of the region, it leads there.
sealed class RoomSearch(World world, RoomClient client) : IDisposable
{
    const int MostDetours = 2;
    const double Patience = 2, PatienceWithFriends = 10; // a server at somebody's home may be far away

    static readonly (string Room, byte[] Key) noSeat = ("", new byte[Limits.SeatKey]);

    (string Room, byte[] Key) seat = noSeat; // the last one, which a server may keep for a while
    Request? asked;
    Detour? detour;
    int detours;
    bool isVisit;

    public bool IsRunning => asked != null;
    public bool HasSeat(string room) => seat.Room == room;
    public void ForgetSeat() => seat = noSeat;

    public void Ask(Request what, ServerLine line, MessageWriter message)
    {
        (asked, detours, isVisit) = (what, 0, false);
        line.Send(message);
    }

    /// To a server that this game knows from a friend only. It learns nothing of other rooms.
    public void Visit(RoomAddress address, string room)
    {
        ForgetSeat();
        (asked, detours, isVisit) = (Request.Join, 0, true);
        detour = new(world, client, this, address, room, PatienceWithFriends);
    }

    public MessageWriter WriteJoin(ServerLine line, string room) =>
        line.Begin(Request.Join).Text(room, Limits.RoomName).Bytes(HasSeat(room) ? seat.Key : noSeat.Key);

    /// The first line stands until the other server has let this game in: who finds that room gone is still in his lobby.
    public void Go(string address, string room)
    {
        EndDetour();
        if (!IsRunning) return;
        if (++detours > MostDetours || RoomAddress.Read(address) is not { IsOwn: false } place) Fail(RoomRefusal.NotFound);
        else detour = new(world, client, this, place, room, Patience);
    }

    public void Arrive(ServerLine line)
    {
        detour = null;
        client.Move(line, isVisit);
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

    /// The other server gives no answer, or doesn't let this game in.
    public void NotReached(string why)
    {
        if (!isVisit)
        {
            Fail(RoomRefusal.NotFound);
            return;
        }
        Stop();
        client.FailToVisit(why);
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
