namespace Ferrowind;

/// The phases of a match and where everybody stands. The game that decides for all begins them; what only it has to know stays with it.
public abstract class GameManagerBinding : NetworkBehaviour, IGameManagerParticipant
{
    [field: NotCopied] public GameManagerMediator? Mediator { get; set; }

    public void ResetAllPlayersPosition()
    {
        if (Decides) ResetAllPlayersPositionReceived();
    }

    public void RpcRedirectToGameRestart()
    {
        if (Decides) RpcRedirectToGameRestartReceived();
    }

    public void SendGameStartMessage()
    {
        if (Decides) SendGameStartMessageReceived();
    }

    public void RpcSetPlayersPosition(int id, int positionIndex) => Send(RpcSetPlayersPositionReceived, id, positionIndex);
    public void RpcRestartGame() => Send(RpcRestartGameReceived);
    public void RpcStartGame() => Send(RpcStartGameReceived);
    public void RpcGameRestartAfterRoundComplete() => Send(RpcGameRestartAfterRoundCompleteReceived);
    public void SendRemainingTime(int seconds) => Send(ReceiveRemainingTime, seconds);
    public void SendTeamCards(int teamId, int remainingCards) => Send(TeamCardsReceived, teamId, remainingCards);

    public void ResetAllPlayersPositionReceived() => Mediator?.ResetAllPlayersPositionReceived();
    public void RpcRedirectToGameRestartReceived() => Mediator?.RpcRedirectToGameRestartReceived();
    public void SendGameStartMessageReceived() => Mediator?.SendGameStartMessageReceived();

    // In a room the one who decides can change between the order and its arrival, so some may come from anybody.

    [Lan("RpcSetPlayersPositionMethod", By = By.Decider, To = To.All)]
    [Room("RpcSetPlayersPositionMethod", By = By.Anybody, To = To.All)]
    public void RpcSetPlayersPositionReceived(int id, int positionIndex) => Mediator?.RpcSetPlayersPositionReceived(id, positionIndex);

    [Lan("RpcRestartGameMethod", By = By.Decider, To = To.All)]
    [Room("RpcRestartGameMethod", By = By.Anybody, To = To.All)]
    public void RpcRestartGameReceived() => Mediator?.RpcRestartGameReceived();

    [Lan("RpcGameRestartAfterRoundCompleteMethod", By = By.Decider, To = To.All)]
    [Room("RpcGameRestartAfterRoundCompleteMethod", By = By.Anybody, To = To.All)]
    public void RpcGameRestartAfterRoundCompleteReceived() => Mediator?.RpcGameRestartAfterRoundCompleteReceived();

    [Lan("RpcStartGameMethod", By = By.Decider, To = To.All)]
    [Room("RpcStartGameMethod", By = By.Decider, To = To.All)]
    public void RpcStartGameReceived() => Mediator?.RpcStartGameReceived();

    [Lan("RpcSendRemainingTimeMethod", By = By.Decider, To = To.All)]
    [Room("SendRemainingTimeMethod", By = By.Decider, To = To.All)]
    public void ReceiveRemainingTime(int seconds) => Mediator?.ReceiveRemainingTime(seconds);

    [Lan("RpcSendTeamCards", By = By.Decider, To = To.All)]
    [Room(By = By.Decider, To = To.All)]
    public void TeamCardsReceived(int teamId, int remainingCards) => Mediator?.TeamCardsReceived(teamId, remainingCards);
}

[LanChannel(4)]
public sealed class GameManagerUnet : GameManagerBinding, ILanBehaviour;

public sealed class GameManagerPhoton : GameManagerBinding, IRoomBehaviour;
