namespace Ferrowind;

/// The gift crates of an arena. On the local network only the host speaks of them; in a room whoever has opened one.
public abstract class CrateManagerBinding : NetworkBehaviour, ICrateManagerParticipant
{
    [field: NotCopied] public CrateManagerMediator? Mediator { get; set; }

    public void SendUsedCrates(string usedCrateIds) => Send(ReceiveUsedCrates, usedCrateIds);
    public void SendUsedCrate(int usedCrateId) => Send(ReceiveUsedCrate, usedCrateId);

    [Lan("RpcReceiveUsedCrates", By = By.Decider, To = To.All)]
    [Room(By = By.Decider, To = To.All)]
    public void ReceiveUsedCrates(string usedCrateIds) => Mediator?.ReceiveUsedCrates(usedCrateIds);

    [Lan("RpcReceiveUsedCrate", By = By.Decider, To = To.All)]
    [Room(By = By.Anybody, To = To.All)]
    public void ReceiveUsedCrate(int usedCrateId) => Mediator?.ReceiveUsedCrate(usedCrateId);
}

public sealed class CrateManagerUnet : CrateManagerBinding, ILanBehaviour;

public sealed class CrateManagerPhoton : CrateManagerBinding, IRoomBehaviour;
