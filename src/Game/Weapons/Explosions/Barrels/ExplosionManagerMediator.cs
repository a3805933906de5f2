namespace Ferrowind;

/// Offline a barrel's health comes straight back as received.
public sealed class ExplosionManagerMediator : FeatureMediator<IExplosionManagerParticipant>
{
    ExplosionManagerMediator(IExplosionManagerParticipant feature) : base(feature) { }

    public static ExplosionManagerMediator CreateInstance(IExplosionManagerParticipant explosionManager) => new(explosionManager);

    public void SendUsedExplosions(string usedExplosionIds) => Twin?.SendUsedExplosions(usedExplosionIds);
    public void ReceiveUsedExplosions(string usedExplosionIds) => Feature.ReceiveUsedExplosions(usedExplosionIds);
    public void ReceiveExplosionHealth(int usedExplosionId, int health, int shooterId) => Feature.ReceiveExplosionHealth(usedExplosionId, health, shooterId);

    public void SendExplosionHealth(int usedExplosionId, int health, int shooterId)
    {
        if (Twin != null) Twin.SendExplosionHealth(usedExplosionId, health, shooterId);
        else Feature.ReceiveExplosionHealth(usedExplosionId, health, shooterId);
    }

    protected override void Join(IExplosionManagerParticipant participant) => participant.Mediator = this;
}
