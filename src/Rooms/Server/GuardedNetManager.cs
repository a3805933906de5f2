using System.Net.Sockets;
using LiteNetLib;

namespace Ferrowind.Rooms;

/// A NetManager with a doorkeeper. It can sleep until something arrives. Whether it has a thread or is stepped has to be known from the start.
public sealed class GuardedNetManager : NetManager
{
    readonly Doorkeeper keeper;

    public GuardedNetManager(INetEventListener listener, IDoor door, bool isStepped) : this(listener, new Doorkeeper(door, isStepped)) { }

    GuardedNetManager(INetEventListener listener, Doorkeeper keeper) : base(listener, keeper)
    {
        this.keeper = keeper;
        keeper.Socket = () => _udpSocketv4;
    }

    /// For trials: nothing comes or goes, as when somebody has pulled the plug.
    public bool IsCut { set => keeper.IsCut = value; }

    public void Wait(int milliseconds) => _udpSocketv4.Poll(milliseconds * 1000, SelectMode.SelectRead);
}
