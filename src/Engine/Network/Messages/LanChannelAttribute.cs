namespace Ferrowind.Engine.Network;

/// The channel on which a component's kept values travel; 0 without it. All games of a match agree on it.
[AttributeUsage(AttributeTargets.Class)]
public sealed class LanChannelAttribute(int number) : Attribute
{
    public int Number { get; } = number;
}
