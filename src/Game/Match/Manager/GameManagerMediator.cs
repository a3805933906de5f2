namespace Ferrowind;

/// Offline the match manager hears its own messages, within the call that sends them.
public sealed class GameManagerMediator : FeatureMediator<IGameManagerParticipant>
{
    GameManagerMediator(IGameManagerParticipant feature) : base(feature) { }

    public static GameManagerMediator CreateInstance(IGameManagerParticipant gameManager) => new(gameManager);

    public void ResetAllPlayersPosition() => Send(twin => twin.ResetAllPlayersPosition(), ResetAllPlayersPositionReceived);
    public void RpcRedirectToGameRestart() => Send(twin => twin.RpcRedirectToGameRestart(), RpcRedirectToGameRestartReceived);
    public void RpcGameRestartAfterRoundComplete() => Twin?.RpcGameRestartAfterRoundComplete();
    public void RpcSetPlayersPosition(int id, int positionIndex) =>
        Send(twin => twin.RpcSetPlayersPosition(id, positionIndex), () => RpcSetPlayersPositionReceived(id, positionIndex));
    public void RpcRestartGame() => Send(twin => twin.RpcRestartGame(), RpcRestartGameReceived);
    public void SendGameStartMessage() => Send(twin => twin.SendGameStartMessage(), SendGameStartMessageReceived);
    public void RpcStartGame() => Send(twin => twin.RpcStartGame(), RpcStartGameReceived);
    public void SendRemainingTime(int seconds) => Send(twin => twin.SendRemainingTime(seconds), () => ReceiveRemainingTime(seconds));
    public void SendTeamCards(int teamId, int remainingCards) =>
        Send(twin => twin.SendTeamCards(teamId, remainingCards), () => TeamCardsReceived(teamId, remainingCards));

    public void ResetAllPlayersPositionReceived() => Feature.ResetAllPlayersPositionReceived();
    public void RpcRedirectToGameRestartReceived() => Feature.RpcRedirectToGameRestartReceived();
    public void RpcGameRestartAfterRoundCompleteReceived() => Feature.RpcGameRestartAfterRoundCompleteReceived();
    public void RpcSetPlayersPositionReceived(int id, int positionIndex) => Feature.RpcSetPlayersPositionReceived(id, positionIndex);
    public void RpcRestartGameReceived() => Feature.RpcRestartGameReceived();
    public void SendGameStartMessageReceived() => Feature.SendGameStartMessageReceived();
    public void RpcStartGameReceived() => Feature.RpcStartGameReceived();
    public void ReceiveRemainingTime(int seconds) => Feature.ReceiveRemainingTime(seconds);
    public void TeamCardsReceived(int teamId, int remainingCards) => Feature.TeamCardsReceived(teamId, remainingCards);

    protected override void Join(IGameManagerParticipant participant) => participant.Mediator = this;

    void Send(Action<IGameManagerParticipant> toTwin, Action received)
    {
        if (Twin != null) toTwin(Twin);
        else received();
    }
}
