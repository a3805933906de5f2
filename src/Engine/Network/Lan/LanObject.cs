namespace Ferrowind.Engine.Network;

/// An object that all games of a local match know by the same number.
public sealed class LanObject : Component
{
    public int NetId { get; internal set; }
    public bool IsLocalPlayer { get; internal set; }
}
