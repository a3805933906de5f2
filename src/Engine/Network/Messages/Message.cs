using System.Reflection;

namespace Ferrowind.Engine.Network;

/// One message of a class, as its receiving operation declares it.
sealed class Message
{
    readonly MethodInvoker invoker;

    public Message(string speaker, MethodInfo receive, LanAttribute? lan, RoomAttribute? room)
    {
        Name = room?.Name ?? receive.Name;
        Types = [.. receive.GetParameters().Select(p => p.ParameterType)];
        Lan = lan ?? new();
        Room = room ?? new();
        IsForLan = lan != null;
        invoker = MethodInvoker.Create(receive);
        foreach (string name in Lan.Names)
            if (name.StartsWith("Cmd")) Command = Hash(speaker, "Cmd", name);
            else (Relay, RelayKind) = name.StartsWith("Rpc") ? (Hash(speaker, "Rpc", name), FrameKind.Call) : (Hash(speaker, "Event", name), FrameKind.Event);
    }

    public string Name { get; }
    public Type[] Types { get; }
    public LanAttribute Lan { get; }
    public RoomAttribute Room { get; }
    public bool IsForLan { get; }
    /// What goes to the host, if anything does.
    public uint? Command { get; }
    /// What the host passes on to all, if anything.
    public uint? Relay { get; }
    public FrameKind RelayKind { get; }

    /// Whether the number stands for this message when it comes as that kind.
    public bool Is(uint hash, FrameKind kind) => kind == FrameKind.Command ? Command == hash : Relay == hash && RelayKind == kind;

    /// What the log says when this is sent without a match, or by a guest although only the host can.
    public string? WrongSide =>
        Command != null ? $"Command function {Lan.Names[0]} called on server." :
        Relay != null ? $"RPC Function {Lan.Names[0]} called on client." : null;

    public void Run(NetworkBehaviour on, object?[] arguments) => invoker.Invoke(on, arguments.AsSpan());

    static uint Hash(string speaker, string kind, string name) => NameHash.Of($"{speaker}:{kind}:{name}");
}
