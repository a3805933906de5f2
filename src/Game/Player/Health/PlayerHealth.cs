namespace Ferrowind;

/// Health and armour in points; what is shown and sent is the percentage of the most.
public sealed partial class PlayerHealth : MonobehaviorBase, IPlayerHealthParticipant
{
    const float BotShare = 0.4f, TutorialBotShare = 0.3f, LeastPercentage = 0.5f, NoticeableChange = 1, SecondsBetweenZeros = 0.2f, SecondsBetweenNews = 0.05f;
    const int Nobody = 0;
    const string MedKitSound = "medkit";

    public PlayerManager playerManager = null!;

    /// The part of the damage that reaches health while armour absorbs.
    public float kevlarFactorOnHealthReduction = 0.4f;
    public int noOfTimeHealthZeroCall = 3;

    /// Seconds after a hit before health comes back.
    public float nonIncreaseThresholdAfterHit = 2;

    float _health = 100, _kevlarHealth = 100, maxHealth = 100, maxKevlarHealth = 100, _lastHealth = 100, sinceHit;

    /// The others haven't heard of the last hit.
    bool _sendData;
    double mayTellAt;

    DamageParameters _damageParameters;
    RoutineHandle zeros;
    [NotCopied] readonly Lock obj = new();

    /// Told whether to show damage.
    public event Action<bool>? healthValueChanged;
    public event Action? kevlarHealthValueChanged;

    /// His own game has said who it was: what is seen of later hits no longer counts.
    public bool isKillerKnown { get; private set; }

    public bool IsAI { get; set; }
    [field: NotCopied] public PlayerHealthMediator? Mediator { get; set; }

    [field: NotCopied] public DeathPace pace { get; } = new();

    /// Read as a percentage, written in points.
    public float Health
    {
        get => _health <= 0 ? 0 : _health * 100 / maxHealth;
        set
        {
            _health = MathF.Min(value, maxHealth);
            HealthChanged();
        }
    }

    public float HealthPoints => MathF.Max(_health, 0);

    /// Read as a percentage, written in points.
    public float KevlarHealth
    {
        get => _kevlarHealth * 100 / maxKevlarHealth;
        set
        {
            _kevlarHealth = Math.Clamp(value, 0, maxKevlarHealth);
            KevlarHealthChanged();
        }
    }

    protected override void OnCreate() => PlayerHealthMediator.CreateInstance(this);

    protected override void OnStart() => Routines.Run(Begin(), Life.UntilDestroyed, Object);

    protected override void OnDestroy() => playerManager.nextRound -= OnGameRestart;

    protected override void OnLateFrame()
    {
        TellHit();
        if (!IsLocalPlayer()) return;
        sinceHit += Time.Delta;
        if (sinceHit <= nonIncreaseThresholdAfterHit || !playerManager.IsAlive() || Health <= LeastPercentage || _health >= maxHealth) return;
        _health = MathF.Min(_health + Time.Delta * DataManager.Instance.healthIncreaseFactor, maxHealth);
        if (MathF.Abs(_health - _lastHealth) <= NoticeableChange && _health < maxHealth) return;
        _lastHealth = _health;
        healthValueChanged?.Invoke(false);
    }

    public bool IsLocalPlayer() => Mediator!.IsLocalPlayer();

    public void TakeDamage(DamageParameters hit)
    {
        sinceHit = 0;
        _damageParameters = hit;
        if (!this.RunsHere || !playerManager.IsAlive()) return;
        if (IsArmoured && !playerManager.gonnaBeKilledBySoundWave && !hit.IsHeadShot)
        {
            KevlarHealth = _kevlarHealth - hit.damage;
            hit.damage *= kevlarFactorOnHealthReduction;
        }
        Health = _health - hit.damage;
        _sendData = true;
        TellHit();
    }

    /// The first one at once, and what follows soon a moment later: gas hurts in every frame, and whoever talks too much is cut off.
    void TellHit()
    {
        if (!_sendData || _health > 0 && Time.Now < mayTellAt) return;
        (_sendData, mayTellAt) = (false, Time.Now + SecondsBetweenNews);
        if (playerManager.hasArmour) TellArmour();
        TellHealth();
    }

    /// Only hits travel, and who comes late has seen none.
    public void SendAgain()
    {
        if (!this.RunsHere || !playerManager.IsAlive()) return;
        TellHealth();
        TellArmour();
    }

    /// A living player never counts as dead elsewhere, however little is left.
    void TellHealth() => SendPlayerHealthData(_health <= 0 ? 0 : MathF.Max(1, MathF.Truncate(Health)));
    void TellArmour() => SendPlayerKevlarHealthData(KevlarHealth <= LeastPercentage ? 0 : KevlarHealth);

    /// The armour of the pro pack works, and there is some left.
    public bool IsArmoured => playerManager.hasArmour && KevlarHealth > LeastPercentage;

    public void SendPlayerHealthData(float health)
    {
        if (health > 0) Mediator!.SendPlayerHealthData(health);
        else zeros = Routines.Run(SendZeroHealthRepeatation(), Life.UntilDestroyed, Object);
    }

    public void SendPlayerKevlarHealthData(float kevlarHealth) => Mediator!.SendPlayerKevlarHealthData(kevlarHealth);

    public void SendLastShooterName(int shooterId) => Mediator!.SendLastShooterName(shooterId);

    /// The others may have seen somebody else hit him last. Nobody but the dead player's own game knows whose hit it was.
    public void SetLastAmmoShooter(int shooterId)
    {
        if (this.RunsHere) return;
        playerManager.SeeAlive();
        // What isn't a player, such as a saw, gets no credit. The match stands for it.
        var killer = playerManager.playerObjectProvider.GetPlayer(shooterId)?.Transform ?? GameManager.Instance?.Transform;
        (_damageParameters.originalSource, _damageParameters.damageType, _damageParameters.mishap) = (killer, DamageParameters.DamageType.bullet, null);
        isKillerKnown = true;
    }

    /// With what, and where he was hit. A mishap hits all of him.
    public void SetDeathBlow(int weaponId, int part)
    {
        if (weaponId != DataManager.Instance.explosionId && WeaponUpgradeDataHolder.Instance.GetWeaponUpgradeDataOf(weaponId).name == null) return;
        (_damageParameters.sourceId, _damageParameters.detectedAccessoryNo) = (weaponId, part);
        if (Enum.IsDefined((Mishap)part)) _damageParameters.mishap = (Mishap)part;
        playerManager.BijuKaikVagyuHoBhai();
        if (weaponId == DataManager.Instance.grenadeId) playerManager.MotaSutaliyaThiVagyu();
        else if (weaponId == DataManager.Instance.soundWaveId) playerManager.SauthiMotaSutaliyaThiVagyu();
    }

    /// A percentage, as it travels. Healing doesn't: whose health changes has been hit.
    public void SetHealth(float health)
    {
        bool livesElsewhere = health > 0 && !this.RunsHere;
        if (livesElsewhere) playerManager.SeeAlive();
        float points = health * maxHealth / 100;
        if (points == _health) return;
        _health = points;
        if (livesElsewhere) playerManager.playerViewManager.Flinch();
        HealthChanged();
    }

    /// A percentage, as it travels.
    public void SetKevlarHealth(float kevlarHealth)
    {
        if (!this.RunsHere) playerManager.SeeAlive();
        _kevlarHealth = kevlarHealth * maxKevlarHealth / 100;
        KevlarHealthChanged();
    }

    public void FillArmour() => KevlarHealth = maxKevlarHealth;

    public void MedKitUsed()
    {
        AudioManager.Instance.Live()?.PlaySFX(MedKitSound);
        _health = MathF.Min(_health + maxHealth * UpdateChecker.MedKitHealth / 100, maxHealth);
        healthValueChanged?.Invoke(false);
    }

    /// Instant death of a player of this computer.
    public void TakeFullDamage()
    {
        if (!this.RunsHere || !playerManager.IsAlive()) return;
        Health = 0;
        SendPlayerHealthData(0);
    }

    /// His own doing, with whatever he holds.
    public void TakeAccident(Mishap how = Mishap.Fall)
    {
        playerManager.BijuKaikVagyuHoBhai();
        SetDamageParams(new()
        {
            damageType = DamageParameters.DamageType.khudkushi, sourceId = playerManager.weaponManager.currentWeaponId, mishap = how,
        });
        TakeFullDamage();
    }

    public void IncreaseHealthBy(float percent) => _health = maxHealth *= 1 + percent / 100;
    public void IncreaseHealthByValue(float percent) => Health = _health + maxHealth * percent / 100;
    public void IncreaseKevlarHealthBy(float percent) => _kevlarHealth = maxKevlarHealth *= 1 + percent / 100;

    /// No player has had a hand in what hurt him last.
    public bool WasAccident => _damageParameters.damageType == DamageParameters.DamageType.khudkushi;

    public DamageParameters GetDamageParameters() => _damageParameters;

    public void SetDamageParams(DamageParameters damageParameters)
    {
        if (!isKillerKnown) _damageParameters = damageParameters;
    }

    /// Who hit last; the player himself when he did it or nobody is known.
    public SceneObject GetLastAmmoShooter() =>
        WasAccident || _damageParameters.originalSource == null
            ? playerManager.Object : _damageParameters.originalSource!.Object;

    public void OnPlayerDied() => Enabled = false;

    public void OnPlayerSpawned()
    {
        Routines.Stop(zeros);
        isKillerKnown = false;
        ResetHealth();
        Enabled = true;
    }

    public void OnGameRestart() => OnPlayerSpawned();

    void ResetHealth()
    {
        _sendData = false;
        Health = maxHealth;
        FillArmour();
    }

    IEnumerator<Wait> Begin()
    {
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        float share = !IsAI ? 1 : GameManager.Instance is { isInTutorialScene: true } ? TutorialBotShare : BotShare;
        _health = _lastHealth = maxHealth = UpdateChecker.MaxHealth * share;
        playerManager.nextRound += OnGameRestart;
    }

    IEnumerator<Wait> SendZeroHealthRepeatation()
    {
        for (int i = 0; i < noOfTimeHealthZeroCall; i++)
        {
            Mediator!.SendPlayerHealthData(0);
            yield return Wait.Seconds(SecondsBetweenZeros);
        }
    }

    void HealthChanged()
    {
        lock (obj)
        {
            healthValueChanged?.Invoke(true);
            if (Health > 0 || !playerManager.IsAlive()) return;
            _health = 0;
            bool isHeadShot = _damageParameters.IsHeadShot;
            playerManager.MakePlayerDead(isHeadShot);
            var killer = playerManager.playerObjectProvider.GetPlayer(GetLastAmmoShooter().Root.Name);
            if (this.RunsHere) TellKiller(killer);
            if (killer != playerManager && (this.RunsHere || pace.Allows(Time.Real))) killer?.YouKilledEnemy(Transform, isHeadShot);
        }
    }

    /// Before the others see him die.
    void TellKiller(PlayerManager? killer)
    {
        SendLastShooterName(killer?.playerId.Id ?? Nobody);
        Object.Get<PlayerTracesBinding>()?.TellDeathBlow(playerManager.WeaponOfDeath, (int?)_damageParameters.mishap ?? _damageParameters.detectedAccessoryNo);
    }

    void KevlarHealthChanged()
    {
        if (IsLocalPlayer()) kevlarHealthValueChanged?.Invoke();
    }
}
