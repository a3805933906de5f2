namespace Ferrowind.Engine.Network;

/// An operation that others on the local network can call. The names tell the way: "Cmd..." goes to the host, "Rpc..." and "Event..." come from him.
[AttributeUsage(AttributeTargets.Method)]
public sealed class LanAttribute(params string[] names) : Attribute
{
    public IReadOnlyList<string> Names { get; } = names;
    public By By { get; set; }
    public To To { get; set; }
    /// A bit: the host keeps the value, so that who comes later learns it, too.
    public int Variable { get; set; }
    /// Only the latest counts; a lost one isn't sent again.
    public bool Newest { get; set; }
}
