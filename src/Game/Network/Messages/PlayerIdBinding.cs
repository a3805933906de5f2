namespace Ferrowind;

/// Who a player is. Whoever decides may name him, and everybody hears a name, he himself included: it lets him take part.
public abstract class PlayerIdBinding : PlayerBinding, IPlayerIdParticipant
{
    /// The object's number, the same in all games.
    public new abstract int Id { get; }
    [field: NotCopied] public PlayerIdMediator? Mediator { get; set; }

    /// By his name he gets ready.
    protected override bool IsListening => true;

    public void SendPlayerNameClientMethod(string playerName) => Send(SetReceivedPlayerName, playerName);
    public void SendPlayerIdClientMethod(int playerId) => Send(SetReceivedPlayerId, Id);
    public void SendPlayerTeamId(int teamId) => Send(RpcSetReceivedPlayerTeamId, teamId);
    public virtual void SendPlayerColorClientMethod(Colour playerColor) => Send(SetReceivedPlayerColor, playerColor);
    public void SendPlayerAvatarNameClientMethod(string playerAvatarName) => Send(SetReceivedPlayerAvatarName, playerAvatarName);
    public void SendPlayerFbId(string fbId) => Send(SetReceivedPlayerFbId, fbId);

    [Lan("CmdSendPlayerName", Variable = 1, By = By.OwnerOrDecider, To = To.All)]
    [Room(By = By.OwnerOrDecider, To = To.All, Kept = true)]
    public void SetReceivedPlayerName(string playerName) => Mediator?.SetReceivedPlayerName(playerName);

    [Lan(Variable = 2, To = To.All)]
    [Room(Kept = true)]
    public void SetReceivedPlayerId(int playerId) => Mediator?.SetReceivedPlayerId(playerId);

    [Lan(Variable = 4, To = To.All)]
    public void SetReceivedPlayerColor(Colour playerColor) => Mediator?.SetReceivedPlayerColor(playerColor);

    [Lan("CmdSendPlayerAvatarName", Variable = 8, By = By.Owner, To = To.AllButOwner)]
    [Room(Kept = true)]
    public void SetReceivedPlayerAvatarName(string playerAvatarName) => Mediator?.SetReceivedPlayerAvatarName(playerAvatarName);

    [Lan("CmdSendfbId", Variable = 16, By = By.Owner, To = To.AllButOwner)]
    [Room(Kept = true)]
    public void SetReceivedPlayerFbId(string fbId) => Mediator?.SetReceivedPlayerFbId(fbId);

    [Lan("CmdSendTeamId", "RpcSetReceivedPlayerTeamId", By = By.RunnerOrDecider, To = To.All)]
    [Room(By = By.RunnerOrDecider, To = To.All, Kept = true)]
    public void RpcSetReceivedPlayerTeamId(int teamId) => Mediator?.RpcSetReceivedPlayerTeamId(teamId);
}

[LanChannel(4)]
public sealed class PlayerIdUnet : PlayerIdBinding, ILanBehaviour
{
    public override int Id => Object.Get<LanObject>()?.NetId ?? 0;
}

/// Colours don't travel in a room.
public sealed class PlayerIdPhoton : PlayerIdBinding, IRoomBehaviour
{
    public override int Id => Object.Get<RoomObject>()?.View ?? 0;

    public override void SendPlayerColorClientMethod(Colour playerColor) { }
}
