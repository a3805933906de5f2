namespace Ferrowind.Rooms;

/// The connections to the players, each with a number.
interface ILines
{
    void Send(int line, ReadOnlySpan<byte> message, bool mayGetLost);
    void End(int line, Ending why);
}
