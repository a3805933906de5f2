using LiteNetLib;

namespace Ferrowind.Rooms;

/// Shots can't wait: what is lost goes out again sooner than over a usual line.
public static class QuickRepeats
{
    const int Milliseconds = 10;
    const float RoundTrips = 1.2f;

    public static void RepeatQuickly(this NetPeer peer) => (peer.ResendFixedDelay, peer.ResendRttMultiplier) = (Milliseconds, RoundTrips);
}
