namespace Ferrowind;

/// Speaks for one feature of a player. This game speaks for its own player and for the bots that it runs.
public abstract class PlayerBinding : NetworkBehaviour, IPlayerParticipant
{
    public bool IsAI { get; set; }

    protected override bool RunsHere => IsMine || IsAI;

    /// A copy that still gets ready would forget it.
    protected override bool IsListening => RunsHere || Object.Get<PlayerManager>() is null or { eventRegistered: true };

    public bool IsLocalPlayer() => IsMine;
    public bool IsServer() => Decides;
}
