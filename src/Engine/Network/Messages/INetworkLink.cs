using System.Reflection;

namespace Ferrowind.Engine.Network;

/// A way to the other games of a match.
interface INetworkLink
{
    bool Decides { get; }
    bool Owns(NetworkBehaviour speaker);
    void Send(NetworkBehaviour speaker, MethodInfo receive, object?[] arguments);
}
