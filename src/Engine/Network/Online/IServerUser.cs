namespace Ferrowind.Engine.Network;

/// Hears what a room server says, at the start of a frame.
interface IServerUser
{
    void Welcomed();
    void Received(ReadOnlySpan<byte> message);
    /// Not reached, sent away, or the line is lost.
    void Ended(string why);
}
