namespace Ferrowind;

/// What a player wears.
public abstract class PlayerConfigBinding : PlayerBinding, IPlayerConfigParticipant
{
    [field: NotCopied] public PlayerConfigMediator? Mediator { get; set; }

    public void SendPlayerAvatarId(byte playerId) => Send(ReceivePlayerAvatarId, playerId);
    public void SendEquippedItems(string pItems) => Send(ReceiveEquippedItems, pItems);

    [Lan("CmdSendPlayerAvatarId", "EventSyncPlayerId")]
    public void ReceivePlayerAvatarId(byte playerId) => Mediator?.ReceivePlayerAvatarId(playerId);

    [Lan("CmdSendSendEquippedItems", "EventSyncEquippedItems")]
    public void ReceiveEquippedItems(string pItems) => Mediator?.ReceiveEquippedItems(pItems);
}

public sealed class PlayerConfigUnet : PlayerConfigBinding, ILanBehaviour;

public sealed class PlayerConfigPhoton : PlayerConfigBinding, IRoomBehaviour;
