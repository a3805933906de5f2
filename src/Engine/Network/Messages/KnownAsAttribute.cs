namespace Ferrowind.Engine.Network;

/// The name by which other games know a class that was once called so: its messages keep their numbers.
[AttributeUsage(AttributeTargets.Class)]
public sealed class KnownAsAttribute(string name) : Attribute
{
    public string Name { get; } = name;
}
