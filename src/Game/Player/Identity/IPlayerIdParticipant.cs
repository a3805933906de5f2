namespace Ferrowind;

public interface IPlayerIdParticipant : IPlayerParticipant
{
    int Id { get; }
    PlayerIdMediator? Mediator { get; set; }

    void SendPlayerNameClientMethod(string playerName);
    void SendPlayerIdClientMethod(int playerId);
    void SendPlayerTeamId(int teamId);
    void SetReceivedPlayerName(string playerName);
    void SetReceivedPlayerId(int playerId);
    void RpcSetReceivedPlayerTeamId(int teamId);
}
