namespace Ferrowind;

/// Whether a player has the pro pack. No bot has one.
public abstract class PropackEffectorBinding : PlayerBinding, IPropackEffectParticipant
{
    [field: NotCopied] public PropackEffectorMediator? Mediator { get; set; }

    public void SendPropackStatus(bool enabled) => Send(ReceivePropackStatus, enabled);

    [Lan("CmdSendpropackStatus", Variable = 1, By = By.Owner, To = To.AllButOwner)]
    [Room(By = By.Owner, To = To.AllButOwner)]
    public void ReceivePropackStatus(bool enabled) => Mediator?.ReceivePropackStatus(enabled);
}

[LanChannel(4)]
public sealed class PropackEffectorUnet : PropackEffectorBinding, ILanBehaviour;

public sealed class PropackEffectorPhoton : PropackEffectorBinding, IRoomBehaviour;
