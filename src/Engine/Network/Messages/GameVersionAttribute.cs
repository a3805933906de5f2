namespace Ferrowind.Engine.Network;

/// On the game's assembly: only copies of equal versions play together on the local network.
[AttributeUsage(AttributeTargets.Assembly)]
public sealed class GameVersionAttribute(string version) : Attribute
{
    public string Version { get; } = version;
}
