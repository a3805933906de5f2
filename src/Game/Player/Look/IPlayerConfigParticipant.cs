namespace Ferrowind;

public interface IPlayerConfigParticipant : IPlayerParticipant
{
    PlayerConfigMediator? Mediator { get; set; }

    void SendPlayerAvatarId(byte playerId);
    void ReceivePlayerAvatarId(byte playerId);
    void SendEquippedItems(string pItems);
    void ReceiveEquippedItems(string pItems);
}
