namespace Ferrowind;

/// The feats of a player in this round.
public abstract class GamePlayEventSyncBinding : PlayerBinding, IGamePlayEventSyncParticipant
{
    [field: NotCopied] public GamePlayEventSyncMediator? Mediator { get; set; }

    public void SendGameEventCount(string eventName, int count) => Send(ReceiveGameEventCount, eventName, count);

    [Lan("CmdSendGamePlayEventData", "EventSendGamePlayEventData")]
    public void ReceiveGameEventCount(string eventName, int count) => Mediator?.ReceiveGameEventCount(eventName, count);
}

public sealed class GamePlayEventSyncUnet : GamePlayEventSyncBinding, ILanBehaviour;

public sealed class GamePlayEventSyncPhoton : GamePlayEventSyncBinding, IRoomBehaviour;
