namespace Ferrowind;

/// The one place where a hit becomes a loss of health: rules, head shots, talents, modes and the shield after a spawn.
public sealed class PlayerDamageHandler(PlayerManager player)
{
    const float HealthPerDamage = 0.1f;

    readonly Lock obj = new();
    RoutineHandle shield;

    /// Talents: each gets the damage and gives what is left of it.
    public event Func<float, float>? onDamageOccured, headShotOccured, onPulsePistolDamage;

    public event Action<DamageParameters>? hurt;

    /// Off while the player is shielded.
    public bool takeDamage { get; private set; }

    /// Whether a hit costs him anything now: only then it shows as one.
    public bool CanBeHurt => takeDamage && !player.gameethaydamagenailevanu;

    public void Damage(DamageParameters hit, bool dontCheckCanFire)
    {
        lock (obj)
        {
            if (!dontCheckCanFire && !player.playerAbilityParameters.CanFire(player, hit.originalSource.Live()?.Object)) return;
            hit.damage = hit.IsHeadShot ? OnHeadShotOccured(hit.damage * UpdateChecker.HeadShotDamageMultiPlier) : OnDamageOccured(hit.damage);
            if (!(hit.damage > 0)) return;
            hit.damage = player.playerAbilityParameters.GetApplicableDamage(hit.damage * HealthPerDamage);
            if (player.IsAlive() && !player.playerHealth.isKillerKnown) Remember(hit);
            if (!takeDamage || !player.RunsHere) return;
            hurt?.Invoke(hit);
            player.playerViewManager.Flinch();
            if (!player.gameethaydamagenailevanu) player.playerHealth.TakeDamage(hit);
        }
    }

    public void GasDamage(DamageParameters hit, bool dontCheckCanFire)
    {
        if (player.RunsHere)
        {
            hit.damage = OnPulsePistolDamageEvent(hit.damage);
            if (player.hasArmour) hit.damage *= DataManager.Instance.proPackGasGunDamagePercentage / 100;
            Damage(hit, dontCheckCanFire);
        }
        player.playerHealth.SetDamageParams(hit);
    }

    /// Nothing hurts for some seconds.
    public void OnGameRestart()
    {
        DisableTakeDamage();
        shield = player.InvokeActionCancelOnDestroy(EnableTakeDamage, UpdateChecker.ShieldTimer);
    }

    public void OnPlayerRespawned() => OnGameRestart();
    public void OnPlayerDied() => DisableTakeDamage();

    /// Until it is switched on again: a shield that ends meanwhile doesn't do that.
    public void DisableTakeDamage()
    {
        World.Current.Routines.Stop(shield);
        takeDamage = false;
    }

    public void EnableTakeDamage() => takeDamage = true;

    /// Of several talents against body hits the last one counts.
    public float OnDamageOccured(float damage) => onDamageOccured?.Invoke(damage) ?? damage;
    public float OnPulsePistolDamageEvent(float damage) => onPulsePistolDamage?.Invoke(damage) ?? damage;

    /// Talents against head shots add up, and never make them worse.
    public float OnHeadShotOccured(float damage)
    {
        foreach (var talent in headShotOccured?.GetInvocationList() ?? []) damage = MathF.Min(damage, ((Func<float, float>)talent)(damage));
        return damage;
    }

    /// The killer's credit depends on what the last hit was.
    void Remember(DamageParameters hit)
    {
        player.BijuKaikVagyuHoBhai();
        player.playerHealth.SetDamageParams(hit);
        float left = player.playerHealth.HealthPoints;
        float factor = player.playerHealth.IsArmoured ? player.playerHealth.kevlarFactorOnHealthReduction : 1;
        if (hit.sourceId == DataManager.Instance.grenadeId && left < hit.damage * factor) player.MotaSutaliyaThiVagyu();
        else if (hit.sourceId == DataManager.Instance.soundWaveId && left < hit.damage) player.SauthiMotaSutaliyaThiVagyu();
    }
}
