/*
 * Turns the events and the ammunition of one player into counts in a Tally. Health, deaths and
 * throws come through events that the constructor subscribes to, so a second Notes for the same
 * player would count them twice. Shots are found by comparing the clip with that of the last call,
 * so CountShots has to run frame by frame.
 */
namespace Ferrowind.Fights;

/// Watches one player, and adds what he does and suffers to what is counted.
sealed class Notes
{
    const float LongestGap = 0.6f, LeastLoss = 0.01f;
    const int FirstRifle = 0;

    readonly PlayerManager player;
    readonly Tally tally;

    float health;
    int weapon, rounds;
    bool isHurt;
    double lastShot, duelSince;

    /// Who alone has hurt him in this life, with bullets only.
    PlayerManager? duellist;

    public Notes(PlayerManager player, Tally tally)
    {
        (this.player, this.tally, health) = (player, tally, player.playerHealth.HealthPoints);
        player.playerHealth.healthValueChanged += _ => OnHealthChanged();
        player.playerDied += OnDied;
        // The next hit opens a new duel, measured from the health of the new life; DiedAt stays.
        player.playerRespawned += () => (health, isHurt) = (player.playerHealth.HealthPoints, false);
        if (player.IsAI) player.weaponManager.explosiveThrown += _ => tally.BotThrows++;
    }

    public double? DiedAt { get; private set; }

    double Now => player.World.Time.Now;

    /// Each takes a round out of the clip.
    public void CountShots()
    {
        if (!player.IsAI || player.weaponManager.currentWeapon is not { } held) return;
        // From 30 rounds to 28 in the same weapon makes 2 shots, but one gap at most. A reload or
        // another weapon just sets a new base.
        if (held.weaponId == weapon && held.CurrentAmmo < rounds && player.IsAlive())
        {
            tally.BotShots += rounds - held.CurrentAmmo;
            if (weapon == FirstRifle && Now - lastShot < LongestGap) tally.RifleGaps.Add((float)(Now - lastShot));
            lastShot = Now;
        }
        (weapon, rounds) = (held.weaponId, held.CurrentAmmo);
    }

    void OnHealthChanged()
    {
        float before = health;
        health = player.playerHealth.HealthPoints;
        if (before - health < LeastLoss) return;
        var hit = player.playerHealth.GetDamageParameters();
        var shooter = Shooter(hit);
        bool isBullet = hit.damageType == DamageParameters.DamageType.bullet && shooter is { IsAI: true };
        if (isBullet) tally.BotHits++;
        if (!isHurt) (duellist, duelSince) = (shooter, Now);
        // A second shooter, or harm other than a bot's bullet, spoils the duel until the respawn,
        // since isHurt keeps the line above from naming a duellist again.
        if (!isBullet || shooter != duellist) duellist = null;
        isHurt = true;
    }

    void OnDied()
    {
        DiedAt = Now;
        tally.Deaths++;
        var hit = player.playerHealth.GetDamageParameters();
        // Runs from the first hit to death, so a kill with a single hit adds about 0 s.
        if (player.IsAI && duellist != null) tally.Duels.Add((float)(Now - duelSince));
        if (player.IsAI && hit.sourceId == DataManager.Instance.grenadeId && Shooter(hit) == player) tally.DeathsByOwnGrenade++;
    }

    static PlayerManager? Shooter(in DamageParameters hit) => hit.originalSource.Live() is { } source ? source.Object.Root.Get<PlayerManager>() : null;
}
