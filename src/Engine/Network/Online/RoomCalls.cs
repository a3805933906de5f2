using Ferrowind.Rooms;

namespace Ferrowind.Engine.Network;

/// What objects say to their twins in the other games of a room.
sealed class RoomCalls(World world, RoomObjects objects)
{
    const int MostWaiting = 256; // from one player

    readonly FrameWriter frame = new();
    readonly List<RoomCall> waiting = []; // for objects that aren't there yet
    readonly Unheard unheard = new();

    /// Whose call runs right now.
    public RoomPlayer? Sender { get; private set; }
    public bool IsFromMaster { get; private set; }

    public void Send(Room room, NetworkBehaviour speaker, Message message, object?[] arguments, RoomPlayer? to)
    {
        var rules = message.Room;
        if (speaker.Object.Get<RoomObject>() is not { View: > 0 } self || !speaker.MaySend(rules.By) || !Write(speaker, message, arguments)) return;

        int target = to?.Number ?? (rules.ToMaster ? Target.Master : Target.Others);
        bool isForMe = to?.IsLocal ?? (rules.ToMaster && room.Me.IsMaster);
        var flags = (rules.Kept ? CallFlags.Kept : 0) | (rules.Waits ? CallFlags.Waits : 0);
        if (!isForMe) room.Line.Send(room.Line.Begin(Request.Call)
            .Byte(target).Int(self.View).Byte((byte)flags).Text(message.Name, Limits.CallName).Bytes(frame.Written));
        if (isForMe || target == Target.Others) Reach(new(speaker, message, arguments), room.Me, room.Me.IsMaster);
    }

    public void Receive(Room room, ref MessageReader from)
    {
        var call = RoomCall.Read(ref from);
        var known = objects.Find(call.View);
        bool isNext = !waiting.Exists(earlier => earlier.View == call.View);
        if (known != null && isNext) Reach(room, known, call);
        else if (known != null || call.Flags != CallFlags.None) Wait(call);
    }

    /// Who still loads misses nothing: he hears it as soon as the object is there.
    public void CatchUp(Room room)
    {
        unheard.CatchUp();
        if (!objects.HasNew) return;
        objects.HasNew = false;
        var due = waiting.FindAll(call => objects.Find(call.View) != null);
        waiting.RemoveAll(due.Contains);
        foreach (var call in due)
            if (objects.Find(call.View) is { } known) Reach(room, known, call);
    }

    /// What was kept for all counts as long as its object can still come.
    public void Forget(int player) =>
        waiting.RemoveAll(call => Views.Owner(call.View) == player || call.Sender == player && !call.Flags.HasFlag(CallFlags.Kept));

    public void Clear()
    {
        waiting.Clear();
        unheard.Clear();
    }

    void Wait(RoomCall call)
    {
        if (waiting.Count(other => other.Sender == call.Sender) >= MostWaiting) waiting.RemoveAt(waiting.FindIndex(other => other.Sender == call.Sender));
        waiting.Add(call);
    }

    /// The number of arguments goes first, since operations may share a name. False when the others wouldn't take it.
    bool Write(NetworkBehaviour speaker, Message message, object?[] arguments)
    {
        frame.Clear().Write((byte)arguments.Length);
        for (int i = 0; i < arguments.Length; i++)
            frame.Write(message.Types[i] == typeof(RoomPlayer) ? (byte)((arguments[i] as RoomPlayer)?.Number ?? 0) : arguments[i]);
        bool isSound = frame.IsSound && frame.Written.Length <= Limits.Call;
        if (!isSound) world.Log.WarningOnce($"{speaker.GetType().Name} has something for the others that can't be right");
        return isSound;
    }

    void Reach(Room room, RoomObject known, RoomCall call)
    {
        try
        {
            var from = new FrameReader(call.Arguments);
            int count = from.Byte();
            foreach (var speaker in known.Speakers)
            {
                if (MessageTable.Of(speaker).Find(call.Name, count) is not { } message) continue;
                if (call.IsAllowed(message.Room.By)) Hear(new(speaker, message, Read(room, message, ref from)), room.Find(call.Sender), call.IsFromMaster);
                return;
            }
            throw new BadFrameException("unknown name");
        }
        catch (BadFrameException e)
        {
            world.Log.WarningOnce($"Dropped a message from the room: {e.Message}");
        }
    }

    static object?[] Read(Room room, Message message, ref FrameReader from)
    {
        var arguments = new object?[message.Types.Length];
        for (int i = 0; i < arguments.Length; i++)
            arguments[i] = message.Types[i] == typeof(RoomPlayer) ? room.Find(from.Byte()) : from.Value(message.Types[i]);
        from.End();
        return arguments;
    }

    void Hear(Call call, RoomPlayer? sender, bool isFromMaster)
    {
        if (call.Speaker.IsListening) Reach(call, sender, isFromMaster);
        else unheard.Add(call.Speaker, () => Reach(call, sender, isFromMaster));
    }

    void Reach(Call call, RoomPlayer? sender, bool isFromMaster)
    {
        if (!call.Speaker.Takes(call.Message.Room.To)) return;
        var outer = (Sender, IsFromMaster);
        (Sender, IsFromMaster) = (sender, isFromMaster);
        call.Run();
        (Sender, IsFromMaster) = outer;
    }
}
