using System.Reflection;

namespace Ferrowind.Engine.Network;

/// What a game says of itself when it wants to join: only equal ones understand each other.
static class Introduction
{
    const string Name = "Ferrowind LAN";
    const int Protocol = 2;

    static readonly Lazy<int> speakers = new(HashOfSpeakers);

    public static FrameWriter Write(FrameWriter to) => to.Clear().Write(Name).Write(Protocol).Write(speakers.Value);

    public static bool IsOurs(ReadOnlySpan<byte> request) => request.SequenceEqual(Write(new()).Written);

    /// All classes that speak, and their channels, and the game's version.
    static int HashOfSpeakers()
    {
        string engine = typeof(World).Assembly.GetName().Name!;
        var games = AppDomain.CurrentDomain.GetAssemblies()
            .Where(assembly => !assembly.IsDynamic && assembly.GetReferencedAssemblies().Any(used => used.Name == engine)).ToArray();
        var lines = from game in games
                    from type in game.GetTypes()
                    where !type.IsAbstract && type.IsAssignableTo(typeof(ILanBehaviour)) && type.IsAssignableTo(typeof(NetworkBehaviour))
                    let messages = MessageTable.Of(type)
                    select $"{messages.Speaker}:{messages.Channel}";
        var versions = games.Select(game => game.GetCustomAttribute<GameVersionAttribute>()?.Version).OfType<string>();
        return (int)NameHash.Of(string.Join('\n', [.. lines.Order(StringComparer.Ordinal), .. versions]));
    }
}
