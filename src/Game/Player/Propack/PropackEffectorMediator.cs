namespace Ferrowind;

/// Offline nobody needs to be told who has the pro pack.
public sealed class PropackEffectorMediator : PlayerFeatureMediator<IPropackEffectParticipant>
{
    PropackEffectorMediator(IPropackEffectParticipant feature) : base(feature) { }

    public static PropackEffectorMediator CreateInstance(IPropackEffectParticipant propackEffector) => new(propackEffector);

    public void SendPropackStatus(bool enabled) => Twin?.SendPropackStatus(enabled);
    public void ReceivePropackStatus(bool enabled) => Feature.ReceivePropackStatus(enabled);

    protected override void Join(IPropackEffectParticipant participant) => participant.Mediator = this;
}
