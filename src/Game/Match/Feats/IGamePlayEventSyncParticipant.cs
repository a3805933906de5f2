namespace Ferrowind;

public interface IGamePlayEventSyncParticipant : IPlayerParticipant
{
    GamePlayEventSyncMediator? Mediator { get; set; }

    void SendGameEventCount(string eventName, int count);
    void ReceiveGameEventCount(string eventName, int count);
}
