namespace Ferrowind;

public interface IPlayerIdParticipant : IPlayerParticipant
{
    int Id { get; }
    PlayerIdMediator? Mediator { get; set; }

    void SendPlayerNameClientMethod(string playerName);
    void SendPlayerIdClientMethod(int playerId);
    void SendPlayerTeamId(int teamId);
    void SendPlayerColorClientMethod(Colour playerColor);
    void SendPlayerAvatarNameClientMethod(string playerAvatarName);
    void SendPlayerFbId(string fbId);
    void SetReceivedPlayerName(string playerName);
    void SetReceivedPlayerId(int playerId);
    void RpcSetReceivedPlayerTeamId(int teamId);
    void SetReceivedPlayerColor(Colour playerColor);
    void SetReceivedPlayerAvatarName(string playerAvatarName);
    void SetReceivedPlayerFbId(string fbId);
}
