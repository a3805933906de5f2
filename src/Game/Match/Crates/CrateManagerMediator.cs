namespace Ferrowind;

/// Offline an opened crate comes straight back as received.
public sealed class CrateManagerMediator : FeatureMediator<ICrateManagerParticipant>
{
    CrateManagerMediator(ICrateManagerParticipant feature) : base(feature) { }

    public static CrateManagerMediator CreateInstance(ICrateManagerParticipant crateManager) => new(crateManager);

    public void SendUsedCrates(string usedCrateIds) => Twin?.SendUsedCrates(usedCrateIds);
    public void ReceiveUsedCrates(string usedCrateIds) => Feature.ReceiveUsedCrates(usedCrateIds);
    public void ReceiveUsedCrate(int usedCrateId) => Feature.ReceiveUsedCrate(usedCrateId);

    public void SendUsedCrate(int usedCrateId)
    {
        if (Twin != null) Twin.SendUsedCrate(usedCrateId);
        else Feature.ReceiveUsedCrate(usedCrateId);
    }

    protected override void Join(ICrateManagerParticipant participant) => participant.Mediator = this;
}
