namespace Ferrowind;

public interface IPlayerHealthParticipant : IPlayerParticipant
{
    PlayerHealthMediator? Mediator { get; set; }

    void SetHealth(float health);
    void SetKevlarHealth(float kevlarHealth);
    void SendPlayerHealthData(float health);
    void SendPlayerKevlarHealthData(float kevlarHealth);
    void SendLastShooterName(int shooterId);
    void SetLastAmmoShooter(int shooterId);
}
