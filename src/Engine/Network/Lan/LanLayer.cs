using System.Reflection;

namespace Ferrowind.Engine.Network;

/// The link to other games in the local network. Ask it at each use: it comes and goes.
public sealed class LanLayer : INetworkLink
{
    /// This game is the host of a match.
    public bool ServerActive { get; internal set; }
    /// This game takes part in a match, its own included.
    public bool ClientActive { get; internal set; }

    bool INetworkLink.Decides => ServerActive;
    bool INetworkLink.Owns(NetworkBehaviour speaker) => speaker.Object.Get<LanObject>() is { IsLocalPlayer: true };
    void INetworkLink.Send(NetworkBehaviour speaker, MethodInfo receive, object?[] arguments) { }
}
