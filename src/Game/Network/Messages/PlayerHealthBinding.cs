namespace Ferrowind;

/// Health and armour of a player, as the others see them.
public abstract class PlayerHealthBinding : PlayerBinding, IPlayerHealthParticipant
{
    [field: NotCopied] public PlayerHealthMediator? Mediator { get; set; }

    public void SendPlayerHealthData(float health) => Send(SetHealth, health);
    public void SendPlayerKevlarHealthData(float kevlarHealth) => Send(SetKevlarHealth, kevlarHealth);
    public void SendLastShooterName(int shooterId) => Send(SetLastAmmoShooter, shooterId);

    [Lan("CmdSyncPlayerHealth", "EventPlayerHealthChanged")]
    public void SetHealth(float health) => Mediator?.SetHealth(health);

    [Lan("CmdSyncPlayerKevlarHealth", "EventPlayerKevlarHealthChanged")]
    public void SetKevlarHealth(float kevlarHealth) => Mediator?.SetKevlarHealth(kevlarHealth);

    [Lan("CmdSendLastShooterName", "RpcSetLastAmmoShooter")]
    public void SetLastAmmoShooter(int shooterId) => Mediator?.SetLastAmmoShooter(shooterId);
}

[LanChannel(4)]
public sealed class PlayerHealthUnet : PlayerHealthBinding, ILanBehaviour;

public sealed class PlayerHealthPhoton : PlayerHealthBinding, IRoomBehaviour;
