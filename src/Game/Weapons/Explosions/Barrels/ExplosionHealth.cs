namespace Ferrowind;

/// A barrel that explodes when it has taken enough. Whoever hits it tells everybody its new health; then it goes off everywhere at once.
public sealed class ExplosionHealth : Component
{
    const int FullHealth = 200;
    const float BlastDamage = 5000, BlastRadius = 8;

    public SceneObject look = null!;
    public Collider hitVolume = null!;

    /// Its number in the map.
    public int id;

    readonly PlayerObjectProviderFromGameManager players = new();

    /// It has exploded.
    bool _huFutiGayeloChu;

    public int lastShooter { get; private set; }
    public int Health { get; private set; } = FullHealth;
    public bool IsDamaged => Health is > 0 and < FullHealth;

    /// The message of shots and blasts. A blast is seen in all games, but only the shooter's own one says what it does.
    public void TakeDamage(ExplosionDamage damage)
    {
        if (players.GetPlayer(damage.shooterId) is { } shooter && !shooter.RunsHere) return;
        lastShooter = damage.shooterId;
        Health -= damage.damage;
        GameManager.Instance?.LocalPlayer?.SendExplosionHealth(id, Health, damage.shooterId);
    }

    public void ReceiveHealth(int health, int shooterId)
    {
        if (_huFutiGayeloChu) return;
        (Health, lastShooter) = (health, shooterId);
        if (Health <= 0) Explode();
    }

    /// Gone without a blast.
    public void HuFutiGayeloChu()
    {
        Health = 0;
        Show(false);
        ExplosionManager.Instance?.HuFutiyo(this);
    }

    public void OnGameRestart()
    {
        Health = FullHealth;
        Show(true);
    }

    void Explode()
    {
        HuFutiGayeloChu();
        var blast = Pools[Constants.BulletPoolName]
            .Spawn(Assets.Load<SceneObject>(Explosives.Barrel)!, Transform.Position, Quaternion.Identity).Get<explosionForce>()!;
        (blast.owner, blast.damage, blast.radius, blast.sourceWeaponId) =
            (players.GetPlayerObject(lastShooter), BlastDamage, BlastRadius, DataManager.Instance.explosionId);
    }

    void Show(bool isWhole)
    {
        _huFutiGayeloChu = !isWhole;
        look.Active = hitVolume.Enabled = isWhole;
    }
}
