namespace Ferrowind;

/// Offline only the wish for a new round, and what happens to barrels and crates, have somewhere to go.
public sealed class PlayerManagerMediator : PlayerFeatureMediator<IPlayerManagerParticipant>
{
    PlayerManagerMediator(IPlayerManagerParticipant feature) : base(feature) { }

    public static PlayerManagerMediator CreateInstance(IPlayerManagerParticipant playerManager) => new(playerManager);

    /// Offline every computer decides for itself.
    public bool IsServer() => Twin?.IsServer() ?? true;

    public void RestartGame()
    {
        if (Twin != null) Twin.RestartGame();
        else GameManager.Instance?.RpcRestartGame();
    }

    public void SendExplosionHealth(int usedExplosionId, int health, int shooterId)
    {
        if (Twin != null) Twin.SendExplosionHealth(usedExplosionId, health, shooterId);
        else ExplosionManager.Instance?.SendExplosionHealth(usedExplosionId, health, shooterId);
    }

    public void SendUsedCrate(int usedCrateId)
    {
        if (Twin != null) Twin.SendUsedCrate(usedCrateId);
        else CrateManager.Instance?.SendUsedCrate(usedCrateId);
    }

    public void SendKillCount(int killCount) => Twin?.SendKillCount(killCount);
    public void SendDeathCount(int deathCount) => Twin?.SendDeathCount(deathCount);
    public void SendHeadShotCount(int headshotCount) => Twin?.SendHeadShotCount(headshotCount);
    public void SendAvailabilityMessage() => Twin?.SendAvailabilityMessage();
    public void Crouching(bool start) => Twin?.Crouching(start);
    public void Jump() => Twin?.Jump();
    public void Climbing(bool start) => Twin?.Climbing(start);

    public void ReceiveKillCount(int killCount) => Feature.ReceiveKillCount(killCount);
    public void ReceiveDeathCount(int deathCount) => Feature.ReceiveDeathCount(deathCount);
    public void ReceiveHeadShotCount(int headshotCount) => Feature.ReceiveHeadShotCount(headshotCount);
    public void ReceivedAvailabilityMessage() => Feature.ReceivedAvailabilityMessage();
    public void CrouchingReceived(bool start) => Feature.CrouchingReceived(start);
    public void JumpReceived() => Feature.JumpReceived();
    public void ClimbingReceived(bool start) => Feature.ClimbingReceived(start);

    protected override void Join(IPlayerManagerParticipant participant) => participant.Mediator = this;
}
