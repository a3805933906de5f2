namespace Ferrowind;

/// How a player moves, what he has achieved, and what he asks of the match.
public abstract class PlayerManagerBinding : PlayerBinding, IPlayerManagerParticipant
{
    [field: NotCopied] public PlayerManagerMediator? Mediator { get; set; }

    public void RestartGame() => Send(RestartGameRpc);
    public void RespawnPlayer() => Send(RespawnPlayerReceived);
    public void SendKillCount(int killCount) => Send(ReceiveKillCount, killCount);
    public void SendDeathCount(int deathCount) => Send(ReceiveDeathCount, deathCount);
    public void SendHeadShotCount(int headshotCount) => Send(ReceiveHeadShotCount, headshotCount);
    public void SendAvailabilityMessage() => Send(ReceivedAvailabilityMessage);
    public void Crouching(bool start) => Send(CrouchingReceived, start);
    public void Jump() => Send(JumpReceived);
    public void Climbing(bool start) => Send(ClimbingReceived, start);
    public abstract void SendExplosionHealth(int usedExplosionId, int health, int shooterId);
    public abstract void SendUsedCrate(int usedCrateId);

    /// Only the game that decides hears it, whoever's player has asked.
    [Lan("CmdRestartGame", By = By.Anybody)]
    [Room(By = By.Anybody, To = To.All, ToMaster = true)]
    public void RestartGameRpc() => GameManager.Instance?.RpcRestartGame();

    /// Changes nothing: a dead copy comes back once it moves.
    [Lan("CmdRespawnRpc", "RpcRespawnRPC")]
    [Room("RespawnPlayerRpc")]
    public void RespawnPlayerReceived() { }

    [Lan("CmdSendKillCount", Variable = 1)]
    public void ReceiveKillCount(int killCount) => Mediator?.ReceiveKillCount(killCount);

    [Lan("CmdSendDeathCount", Variable = 2)]
    public void ReceiveDeathCount(int deathCount) => Mediator?.ReceiveDeathCount(deathCount);

    [Lan("CmdSendHeadShotCount", Variable = 4)]
    public void ReceiveHeadShotCount(int headshotCount) => Mediator?.ReceiveHeadShotCount(headshotCount);

    [Lan("CmdAvailabilityRpc", "RpcAvailabilityMessage")]
    public void ReceivedAvailabilityMessage() => Mediator?.ReceivedAvailabilityMessage();

    [Lan("CmdCrouching", "EventCrouching")]
    public void CrouchingReceived(bool start) => Mediator?.CrouchingReceived(start);

    [Lan("CmdJump", "EventJump")]
    public void JumpReceived() => Mediator?.JumpReceived();

    [Lan("CmdClimbing", "EventClimbing")]
    public void ClimbingReceived(bool start) => Mediator?.ClimbingReceived(start);
}

/// What happens to barrels and crates goes through the host.
[LanChannel(4)]
public sealed class PlayerManagerUnet : PlayerManagerBinding, ILanBehaviour
{
    public override void SendExplosionHealth(int usedExplosionId, int health, int shooterId) =>
        Send(ExplosionHealthReported, usedExplosionId, health, shooterId);
    public override void SendUsedCrate(int usedCrateId) => Send(UsedCrateReported, usedCrateId);

    [Lan("CmdExplosionHealth", By = By.Owner)]
    public void ExplosionHealthReported(int usedExplosionId, int health, int shooterId) =>
        ExplosionManager.Instance?.SendExplosionHealth(usedExplosionId, health, shooterId);

    [Lan("CmdSendUsedCrate", By = By.Owner)]
    public void UsedCrateReported(int usedCrateId) => CrateManager.Instance?.SendUsedCrate(usedCrateId);
}

/// Barrels and crates speak for themselves in a room.
public sealed class PlayerManagerPhoton : PlayerManagerBinding, IRoomBehaviour
{
    public override void SendExplosionHealth(int usedExplosionId, int health, int shooterId)
    {
        if (IsMine) ExplosionManager.Instance?.SendExplosionHealth(usedExplosionId, health, shooterId);
    }

    public override void SendUsedCrate(int usedCrateId)
    {
        if (IsMine) CrateManager.Instance?.SendUsedCrate(usedCrateId);
    }
}
