using System.Collections;
using System.Reflection;
using LiteNetLib;

namespace Ferrowind.Rooms;

/// Long messages travel in pieces. LiteNetLib keeps those of a message that never ends as long as the connection lasts, and tells nobody.
public static class Pieces
{
    /// Of a message that a server or a host takes in: some 8 kB.
    public const int MostIn = 8;

    static readonly FieldInfo held = typeof(LiteNetPeer).GetField("_holdedFragments", BindingFlags.NonPublic | BindingFlags.Instance)!;

    /// One message after the other is how honest games send them.
    public static bool ArePilingUp(this NetPeer peer) => ((ICollection)held.GetValue(peer)!).Count > 1;
}
