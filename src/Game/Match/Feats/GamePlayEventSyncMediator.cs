namespace Ferrowind;

/// Offline nobody else needs to know of a player's feats.
public sealed class GamePlayEventSyncMediator : PlayerFeatureMediator<IGamePlayEventSyncParticipant>
{
    GamePlayEventSyncMediator(IGamePlayEventSyncParticipant feature) : base(feature) { }

    public static GamePlayEventSyncMediator CreateInstance(IGamePlayEventSyncParticipant gamePlayEventSync) => new(gamePlayEventSync);

    public void SendGameEventCount(string eventName, int count) => Twin?.SendGameEventCount(eventName, count);
    public void ReceiveGameEventCount(string eventName, int count) => Feature.ReceiveGameEventCount(eventName, count);

    protected override void Join(IGamePlayEventSyncParticipant participant) => participant.Mediator = this;
}
