namespace Ferrowind;

public interface IExplosionManagerParticipant
{
    ExplosionManagerMediator? Mediator { get; set; }

    void SendUsedExplosions(string usedExplosionIds);
    void ReceiveUsedExplosions(string usedExplosionIds);
    void SendExplosionHealth(int usedExplosionId, int health, int shooterId);
    void ReceiveExplosionHealth(int usedExplosionId, int health, int shooterId);
}
