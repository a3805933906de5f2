namespace Ferrowind;

public interface IGameManagerParticipant
{
    GameManagerMediator? Mediator { get; set; }

    void ResetAllPlayersPosition();
    void RpcRedirectToGameRestart();
    void RpcGameRestartAfterRoundComplete();
    void RpcSetPlayersPosition(int id, int positionIndex);
    void RpcRestartGame();
    void SendGameStartMessage();
    void RpcStartGame();
    void SendRemainingTime(int seconds);
    void SendTeamCards(int teamId, int remainingCards);
    void TeamCardsReceived(int teamId, int remainingCards);
    void RpcGameRestartAfterRoundCompleteReceived();
    void ResetAllPlayersPositionReceived();
    void RpcRedirectToGameRestartReceived();
    void RpcSetPlayersPositionReceived(int id, int positionIndex);
    void RpcRestartGameReceived();
    void SendGameStartMessageReceived();
    void RpcStartGameReceived();
    void ReceiveRemainingTime(int seconds);
}
