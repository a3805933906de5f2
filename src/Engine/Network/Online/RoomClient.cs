using System.Reflection;

namespace Ferrowind.Engine.Network;

/// The link to the rooms in which players meet online. Ask it at each use: the room's master can change at any time.
public sealed class RoomClient : INetworkLink
{
    public bool Connected { get; internal set; }
    public bool InRoom { get; internal set; }
    /// This game decides what nobody else decides in the room.
    public bool IsMaster { get; internal set; }

    bool INetworkLink.Decides => IsMaster;
    bool INetworkLink.Owns(NetworkBehaviour speaker) => false;
    void INetworkLink.Send(NetworkBehaviour speaker, MethodInfo receive, object?[] arguments) { }
}
