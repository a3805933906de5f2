namespace Ferrowind;

/// Offline nobody needs to hear of a player's health.
public sealed class PlayerHealthMediator : PlayerFeatureMediator<IPlayerHealthParticipant>
{
    PlayerHealthMediator(IPlayerHealthParticipant feature) : base(feature) { }

    public static PlayerHealthMediator CreateInstance(IPlayerHealthParticipant playerHealth) => new(playerHealth);

    public void SendPlayerHealthData(float health) => Twin?.SendPlayerHealthData(health);
    public void SendPlayerHealthData(Action whenSent) => whenSent();
    public void SendPlayerKevlarHealthData(float kevlarHealth) => Twin?.SendPlayerKevlarHealthData(kevlarHealth);

    public void SendLastShooterName(int shooterId)
    {
        if (Twin != null) Twin.SendLastShooterName(shooterId);
        else Feature.SetLastAmmoShooter(shooterId);
    }

    public void SetHealth(float health) => Feature.SetHealth(health);
    public void SetKevlarHealth(float kevlarHealth) => Feature.SetKevlarHealth(kevlarHealth);
    public void SetLastAmmoShooter(int shooterId) => Feature.SetLastAmmoShooter(shooterId);

    protected override void Join(IPlayerHealthParticipant participant) => participant.Mediator = this;
}
