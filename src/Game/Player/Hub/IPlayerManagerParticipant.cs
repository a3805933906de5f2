namespace Ferrowind;

public interface IPlayerManagerParticipant : IPlayerParticipant
{
    PlayerManagerMediator? Mediator { get; set; }

    void RestartGame();
    bool IsServer();
    void RespawnPlayer();
    void RespawnPlayerReceived();
    void SendExplosionHealth(int usedExplosionId, int health, int shooterId);
    void SendUsedCrate(int usedCrateId);
    void SendKillCount(int killCount);
    void ReceiveKillCount(int killCount);
    void SendDeathCount(int deathCount);
    void SendHeadShotCount(int headshotCount);
    void ReceiveDeathCount(int deathCount);
    void ReceiveHeadShotCount(int headshotCount);
    void SendAvailabilityMessage();
    void ReceivedAvailabilityMessage();
    void Crouching(bool start);
    void Jump();
    void CrouchingReceived(bool start);
    void JumpReceived();
    void Climbing(bool start);
    void ClimbingReceived(bool start);
}
