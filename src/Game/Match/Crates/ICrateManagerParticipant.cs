namespace Ferrowind;

public interface ICrateManagerParticipant
{
    CrateManagerMediator? Mediator { get; set; }

    void SendUsedCrates(string usedCrateIds);
    void ReceiveUsedCrates(string usedCrateIds);
    void SendUsedCrate(int usedCrateId);
    void ReceiveUsedCrate(int usedCrateId);
}
