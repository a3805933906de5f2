namespace Ferrowind;

public interface IPropackEffectParticipant : IPlayerParticipant
{
    PropackEffectorMediator? Mediator { get; set; }

    void SendPropackStatus(bool enabled);
    void ReceivePropackStatus(bool enabled);
}
