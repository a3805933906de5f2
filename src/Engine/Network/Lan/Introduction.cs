namespace Ferrowind.Engine.Network;

/// What a game says of itself when it wants to join: only equal ones understand each other.
static class Introduction
{
    const string Name = "Ferrowind LAN";
    const int Protocol = 2;

    static readonly Lazy<int> speakers = new(HashOfSpeakers);

    public static FrameWriter Write(FrameWriter to) => to.Clear().Write(Name).Write(Protocol).Write(speakers.Value);

    public static bool IsOurs(ReadOnlySpan<byte> request) => request.SequenceEqual(Write(new()).Written);

    /// All classes that speak, and their channels.
    static int HashOfSpeakers()
    {
        string engine = typeof(World).Assembly.GetName().Name!;
        var lines = from assembly in AppDomain.CurrentDomain.GetAssemblies()
                    where !assembly.IsDynamic && assembly.GetReferencedAssemblies().Any(used => used.Name == engine)
                    from type in assembly.GetTypes()
                    where !type.IsAbstract && type.IsAssignableTo(typeof(ILanBehaviour)) && type.IsAssignableTo(typeof(NetworkBehaviour))
                    let messages = MessageTable.Of(type)
                    select $"{messages.Speaker}:{messages.Channel}";
        return (int)NameHash.Of(string.Join('\n', lines.Order(StringComparer.Ordinal)));
    }
}
