using LiteNetLib;

namespace Ferrowind.Engine.Network;

/// This game's part in a local match: what host and guest have in common.
abstract class LanSession(LanLobby lobby) : ITransportUser, IDisposable
{
    // One stream for each player's places: on a common one a late place of one would be dropped because of another's.
    protected const byte Streams = LanLobby.MostPlayers;

    readonly FrameWriter envelope = new();
    readonly Unheard unheard = new();

    public World World { get; } = lobby.World;
    public LanLobby Lobby { get; } = lobby;
    public LanObjects Objects { get; } = new(lobby.World);
    public Line? Line => World.Lan.Line;

    protected FrameWriter Frame { get; } = new();
    protected Transport? Transport { get; set; }

    public abstract bool IsConnected { get; }
    public virtual bool IsChangingScene => false;

    public abstract void Say(NetworkBehaviour speaker, Message message, object?[] arguments);
    public abstract void SceneLoaded(string name);

    // What a game tells its host, who may be itself
    public abstract void ReportLoaded();
    public abstract void AskForPlayer(int? character);
    public abstract void ReportReady();

    public virtual void Receive()
    {
        unheard.CatchUp();
        Transport?.Receive();
    }

    public virtual void Flush() => Transport?.Flush();
    public void Dispose() => Transport?.Dispose();

    public virtual void Forget(LanObject gone) => Objects.Remove(gone);

    public abstract byte? Refuse(ReadOnlySpan<byte> request);
    public abstract void Joined(NetPeer peer);
    public abstract void Left(NetPeer peer, DisconnectReason why, byte refusal);
    public abstract void Received(NetPeer peer, ReadOnlySpan<byte> message);

    /// Calls the game at one of the lobby's moments.
    protected void Tell(Action moment) => World.Log.Raise(moment, Lobby);

    /// False when the others wouldn't take it.
    protected bool Write(FrameKind kind, uint hash, NetworkBehaviour speaker, object?[] arguments)
    {
        Frame.Begin(kind).Packed(hash).Write(speaker.Object.Get<LanObject>()!.NetId);
        foreach (object? argument in arguments) Frame.Write(argument);
        if (!Frame.IsSound) World.Log.WarningOnce($"{speaker.GetType().Name} has a number for the others that can't be right");
        return Frame.IsSound;
    }

    protected ReadOnlySpan<byte> Seal(byte channel = 0)
    {
        var frame = Frame.End();
        return envelope.Clear().Write(channel).Raw(frame).Written;
    }

    /// Null when the object is gone: the message crossed its end.
    protected Call? ReadCall(ref FrameReader from, FrameKind kind, out LanObject? to)
    {
        uint hash = from.Packed();
        to = Objects.Find(from.Int());
        if (to == null) return null;
        foreach (var speaker in to.Speakers)
            if (MessageTable.Of(speaker).Find(hash) is { } message && message.Is(hash, kind)) return new(speaker, message, from.Values(message.Types));
        throw new BadFrameException("unknown name");
    }

    protected void Hear(Call call)
    {
        if (call.Speaker.IsListening) call.Reach();
        else unheard.Add(call.Speaker, call.Reach);
    }

    /// Kinds that nobody knows share one line in the log.
    protected void NoteDamaged(FrameKind kind, BadFrameException why) =>
        World.Log.WarningOnce(Enum.IsDefined(kind) ? $"Dropped a message ({kind}): {why.Message}" : "Dropped a message of an unknown kind");

    public static void Begin(LanObject made)
    {
        if (made.IsLocalPlayer)
            foreach (var speaker in made.Speakers) speaker.World.Log.Raise(speaker.OnStartLocalPlayer, speaker);
    }
}
