using System.Net.Sockets;
using LiteNetLib;

namespace Ferrowind.Rooms;

/// A NetManager with a doorkeeper. It can sleep until something arrives.
public sealed class GuardedNetManager : NetManager
{
    public GuardedNetManager(INetEventListener listener, IDoor door) : this(listener, new Doorkeeper(door)) { }

    GuardedNetManager(INetEventListener listener, Doorkeeper keeper) : base(listener, keeper) => keeper.Socket = () => _udpSocketv4;

    public void Wait(int milliseconds) => _udpSocketv4.Poll(milliseconds * 1000, SelectMode.SelectRead);
}
