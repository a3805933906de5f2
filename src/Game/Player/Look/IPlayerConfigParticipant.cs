namespace Ferrowind;

public interface IPlayerConfigParticipant : IPlayerParticipant
{
    PlayerConfigMediator? Mediator { get; set; }

    void SendEquippedItems(string pItems);
    void ReceiveEquippedItems(string pItems);
}
