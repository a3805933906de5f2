using System.Net.Sockets;
using LiteNetLib;

namespace Ferrowind.Rooms;

/// A NetManager that can sleep until something arrives.
sealed class WaitingNetManager(INetEventListener listener) : NetManager(listener)
{
    public void Wait(int milliseconds) => _udpSocketv4.Poll(milliseconds * 1000, SelectMode.SelectRead);
}
