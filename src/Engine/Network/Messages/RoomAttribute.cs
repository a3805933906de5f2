namespace Ferrowind.Engine.Network;

/// An operation that others in an online room can call, by its own name unless another is given.
/// Without it the rules of the local network hold as far as they are the common ones.
[AttributeUsage(AttributeTargets.Method)]
public sealed class RoomAttribute(string? name = null) : Attribute
{
    public string? Name { get; } = name;
    public By By { get; set; }
    public To To { get; set; }
    /// Runs in the master's game alone.
    public bool ToMaster { get; set; }
    /// The server keeps the latest one for those who join later.
    public bool Kept { get; set; }
    /// Waits in a game that doesn't know the object yet.
    public bool Waits { get; set; }
}
