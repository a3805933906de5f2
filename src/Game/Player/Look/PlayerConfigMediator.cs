namespace Ferrowind;

/// Offline nobody needs to be told what a player wears.
public sealed class PlayerConfigMediator : PlayerFeatureMediator<IPlayerConfigParticipant>
{
    PlayerConfigMediator(IPlayerConfigParticipant feature) : base(feature) { }

    public static PlayerConfigMediator CreateInstance(IPlayerConfigParticipant playerConfig) => new(playerConfig);

    public void SendPlayerAvatarId(byte playerId) => Twin?.SendPlayerAvatarId(playerId);
    public void SendEquippedItems(string pItems) => Twin?.SendEquippedItems(pItems);
    public void ReceivePlayerAvatarId(byte playerId) => Feature.ReceivePlayerAvatarId(playerId);
    public void ReceiveEquippedItems(string pItems) => Feature.ReceiveEquippedItems(pItems);

    protected override void Join(IPlayerConfigParticipant participant) => participant.Mediator = this;
}
