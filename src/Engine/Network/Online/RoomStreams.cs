/*
 * Sends the state of this game's own objects to the room at a steady pace and applies what other
 * games send of theirs. Send packs one part per object into a single loose message; Receive takes
 * such a message apart. Both sides share the counter Streamed on each object, which tells new
 * parts from late ones.
 */
using Ferrowind.Rooms;

namespace Ferrowind.Engine.Network;

/// What objects in a room show of themselves all the time. Some of it gets lost, and what comes late doesn't count.
sealed class RoomStreams(World world, RoomObjects objects)
{
    const double Pause = 0.05;
    /// <summary>
    /// A part's head is the view (4 bytes), the number (2) and the length (1).
    /// </summary>
    const int HeadOfPart = 7, MostParts = Limits.Stream / (HeadOfPart + Limits.StreamPart);

    readonly FrameWriter frame = new();
    readonly MessageWriter message = new();
    double due;

    public void Send(Room room)
    {
        double now = world.Time.Real;
        if (now < due) return;
        // Keeps the beat when a frame is a little late: due at 1.00 and sent at 1.02, the next is
        // due at 1.05. After a long gap it starts again from now instead of catching up.
        due = Math.Max(due + Pause, now);

        int count = 0;
        foreach (var known in objects.All)
            if (OwnStream(known) != null) count++;
        if (count == 0) return;

        count = Math.Min(count, MostParts);
        message.Begin(Request.Stream).Byte(count);
        // The count goes down only for objects with an own stream, so exactly as many parts follow
        // as the message has announced.
        foreach (var known in objects.All)
            if (OwnStream(known) is { } stream && count-- > 0) Write(known, stream);
        room.Line.SendLoose(message);
    }

    public void Receive(ref MessageReader from)
    {
        for (int parts = from.Byte(); parts > 0; parts--)
        {
            // The whole part is read before anything is judged, since the next one begins right
            // behind it even when this one is dropped.
            var known = objects.Find(from.Int());
            ushort number = from.Short();
            var shown = from.Bytes(from.Count(Limits.StreamPart));
            // The difference is taken in 16 bits: 2 after 65535 gives 3 and is newer, 65535 after
            // 2 gives -3 and is dropped.
            if (known is { Stream: { } stream, Owner.IsLocal: false } && IsNewer(number, known.Streamed)) Read(known, stream, number, shown);
        }
    }

    static IRoomStream? OwnStream(RoomObject known) => known.Owner is { IsLocal: true } ? known.Stream : null;

    /// Numbers go round.
    static bool IsNewer(ushort number, ushort? last) => last == null || (short)(number - last) > 0;

    void Write(RoomObject known, IRoomStream stream)
    {
        stream.Write(frame.Clear());
        if (!frame.IsSound || frame.Written.Length > Limits.StreamPart)
        {
            world.Log.WarningOnce($"{stream.GetType().Name} shows the others what can't be right");
            // The part still goes out, with length 0, because the count is already written. The
            // receiver notes its number and leaves the object as it is.
            frame.Clear();
        }
        known.Streamed = (ushort)((known.Streamed ?? 0) + 1);
        message.Int(known.View).Short(known.Streamed.Value).Byte(frame.Written.Length).Bytes(frame.Written);
    }

    void Read(RoomObject known, IRoomStream stream, ushort number, ReadOnlySpan<byte> shown)
    {
        known.Streamed = number;
        if (shown.IsEmpty) return;
        try
        {
            var from = new FrameReader(shown);
            stream.Read(ref from);
        }
        catch (BadFrameException e)
        {
            world.Log.WarningOnce($"Dropped what an object in the room showed: {e.Message}");
        }
        catch (Exception e)
        {
            world.Log.Exception(e, known);
        }
    }
}
