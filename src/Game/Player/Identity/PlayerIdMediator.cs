namespace Ferrowind;

/// Offline a name comes straight back as received, and the number is the one given here.
public sealed class PlayerIdMediator : PlayerFeatureMediator<IPlayerIdParticipant>
{
    int _id;

    PlayerIdMediator(IPlayerIdParticipant feature) : base(feature) { }

    public int Id { get => Twin?.Id ?? _id; set => _id = value; }

    public static PlayerIdMediator CreateInstance(IPlayerIdParticipant playerId) => new(playerId);

    public void SendPlayerNameClientMethod(string playerName)
    {
        if (Twin != null) Twin.SendPlayerNameClientMethod(playerName);
        else Feature.SetReceivedPlayerName(playerName);
    }

    public void SendPlayerIdClientMethod(int playerId) => Twin?.SendPlayerIdClientMethod(playerId);
    public void SendPlayerTeamId(int teamId) => Twin?.SendPlayerTeamId(teamId);
    public void SendPlayerColorClientMethod(Colour playerColor) => Twin?.SendPlayerColorClientMethod(playerColor);
    public void SendPlayerAvatarNameClientMethod(string playerAvatarName) => Twin?.SendPlayerAvatarNameClientMethod(playerAvatarName);
    public void SendPlayerFbId(string fbId) => Twin?.SendPlayerFbId(fbId);

    public void SetReceivedPlayerName(string playerName) => Feature.SetReceivedPlayerName(playerName);
    public void SetReceivedPlayerId(int playerId) => Feature.SetReceivedPlayerId(playerId);
    public void RpcSetReceivedPlayerTeamId(int teamId) => Feature.RpcSetReceivedPlayerTeamId(teamId);
    public void SetReceivedPlayerColor(Colour playerColor) => Feature.SetReceivedPlayerColor(playerColor);
    public void SetReceivedPlayerAvatarName(string playerAvatarName) => Feature.SetReceivedPlayerAvatarName(playerAvatarName);
    public void SetReceivedPlayerFbId(string fbId) => Feature.SetReceivedPlayerFbId(fbId);

    protected override void Join(IPlayerIdParticipant participant) => participant.Mediator = this;
}
