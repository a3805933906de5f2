namespace Ferrowind.Engine.Network;

/// What an object in a room shows of itself all the time; only the newest counts.
public interface IRoomStream
{
    void Write(FrameWriter to);
    void Read(ref FrameReader from);
}
