/*
 * Sends the state of an arena's barrels to all games and hands what arrives to the Mediator, if
 * there is one. One message takes many barrels as text, the other a single barrel's health and its
 * shooter.
 */
namespace Ferrowind;

/// The barrels of an arena. On the local network only the host speaks of them; in a room whoever has hit one.
public abstract class ExplosionManagerBinding : NetworkBehaviour, IExplosionManagerParticipant
{
    [field: NotCopied] public ExplosionManagerMediator? Mediator { get; set; }

    public void SendUsedExplosions(string usedExplosionIds) => Send(ReceiveUsedExplosions, usedExplosionIds);
    public void SendExplosionHealth(int usedExplosionId, int health, int shooterId) => Send(ReceiveExplosionHealth, usedExplosionId, health, shooterId);

    [Lan("RpcReceiveUsedExplosions", By = By.Decider, To = To.All)]
    [Room(By = By.Decider, To = To.All)]
    public void ReceiveUsedExplosions(string usedExplosionIds) => Mediator?.ReceiveUsedExplosions(usedExplosionIds);

    /// <summary>
    /// In a room anybody may send this, unlike the list above, which stays with the decider there
    /// too.
    /// </summary>
    [Lan("RpcReceiveExplosionHealth", By = By.Decider, To = To.All)]
    [Room(By = By.Anybody, To = To.All)]
    public void ReceiveExplosionHealth(int usedExplosionId, int health, int shooterId) => Mediator?.ReceiveExplosionHealth(usedExplosionId, health, shooterId);
}

public sealed class ExplosionManagerUnet : ExplosionManagerBinding, ILanBehaviour;

public sealed class ExplosionManagerPhoton : ExplosionManagerBinding, IRoomBehaviour;
