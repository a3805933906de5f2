namespace Ferrowind.Tests;

public sealed class TalentTests
{
    const byte Runner = 3, MedicWhoHeals = 4, Grenadier = 5, Healthy = 6, Armoured = 7, Cautious = 8, SmokeJumper = 9, WellPlated = 10, CoolHead = 11,
        Toughened = 12, Rocketeer = 14;

    [Theory]
    [InlineData(Cautious, 1, 9)]
    [InlineData(Armoured, DamageParameters.Head, 12.75f)]
    [InlineData(Armoured, 1, 10)]
    public void A_soldier_takes_less(byte soldier, int part, float lost)
    {
        using var match = Begun(soldier);
        match.Do(() =>
        {
            MatchRun.Me.OnFreezeTimePassed();
            MatchRun.Me.Damage(new() { damage = 100, detectedAccessoryNo = part, originalSource = Enemy.Transform });
        });
        Assert.Equal(200 - lost, match.Ask(() => MatchRun.Me.playerHealth.HealthPoints), 0.01f);
    }

    [Theory]
    [InlineData(CoolHead, DamageParameters.Head, 15, 10.5f)]
    [InlineData(Toughened, 1, 10, 7.5f)]
    public void Some_take_less_for_a_while_after_each_kill(byte soldier, int part, float usual, float lessened)
    {
        using var match = Begun(soldier);
        match.Do(() => MatchRun.Me.OnFreezeTimePassed());
        Assert.Equal(usual, Hit(), 0.01f);
        match.Do(() =>
        {
            Enemy.OnFreezeTimePassed();
            Enemy.Damage(new() { damage = 5000, originalSource = MatchRun.Me.Transform });
        });
        Assert.Equal(lessened, Hit(), 0.01f);
        match.Run(5.1f);
        Assert.Equal(usual, Hit(), 0.01f);

        float Hit() => match.Ask(() =>
        {
            float before = MatchRun.Me.playerHealth.HealthPoints;
            MatchRun.Me.Damage(new() { damage = 100, detectedAccessoryNo = part, originalSource = Enemy.Transform });
            return before - MatchRun.Me.playerHealth.HealthPoints;
        });
    }

    [Fact]
    public void Gas_does_less_to_the_smoke_jumper()
    {
        using var match = Begun(SmokeJumper);
        match.Do(() =>
        {
            MatchRun.Me.OnFreezeTimePassed();
            MatchRun.Me.GasDamage(new() { damage = 100, originalSource = Enemy.Transform });
        });
        Assert.Equal(200 - 6, match.Ask(() => MatchRun.Me.playerHealth.HealthPoints), 0.01f);
    }

    [Fact]
    public void Better_armour_lasts_longer()
    {
        using var match = Begun(WellPlated);
        match.Do(() =>
        {
            (MatchRun.Me.hasArmour, MatchRun.Me.playerHealth.KevlarHealth) = (true, 1000);
            MatchRun.Me.OnFreezeTimePassed();
            MatchRun.Me.Damage(new() { damage = 500, originalSource = Enemy.Transform });
        });
        Assert.Equal(60, match.Ask(() => MatchRun.Me.playerHealth.KevlarHealth), 0.01f); // 50 of 125 points
    }

    [Fact]
    public void Bots_are_as_healthy_and_quick_as_the_soldier_of_the_player()
    {
        using var usual = Begun(Cautious);
        using var healthy = Begun(Healthy);
        using var quick = Begun(Runner);
        Assert.Equal(1.15f, healthy.Ask(() => MatchRun.Me.playerHealth.HealthPoints) / usual.Ask(() => MatchRun.Me.playerHealth.HealthPoints), 0.001f);
        Assert.Equal(1.15f, healthy.Ask(() => Enemy.playerHealth.HealthPoints) / usual.Ask(() => Enemy.playerHealth.HealthPoints), 0.001f);
        Assert.Equal(1.08f,
            quick.Ask(() => MatchRun.Me.fpsController!.speedIncrementFactor) / usual.Ask(() => MatchRun.Me.fpsController!.speedIncrementFactor), 0.001f);
        Assert.Equal(1.08f, quick.Ask(SpeedOfBot) / usual.Ask(SpeedOfBot), 0.001f);

        static float SpeedOfBot()
        {
            var legs = Enemy.Object.Get<BotNavigation>()!;
            legs.GoTo(default, 8);
            legs.Stand();
            return legs.agent.Speed;
        }
    }

    [Theory]
    [InlineData(MedicWhoHeals, 2, 0, 0, 0, 0)]
    [InlineData(Grenadier, 0, 3, 0, 0, 0)]
    [InlineData(SmokeJumper, 0, 0, 0, 2, 0)]
    [InlineData(WellPlated, 0, 0, 0, 0, 2)]
    [InlineData(Rocketeer, 0, 2, 2, 0, 0)]
    public void Some_may_use_more_of_what_they_carry(byte soldier, params int[] more)
    {
        using var match = Begun(soldier);
        match.Run(1);
        int[] usual = [UpdateChecker.MaxMedKit, UpdateChecker.MaxGrenade, UpdateChecker.MaxSoundwave, UpdateChecker.MaxSmoke, UpdateChecker.MaxFlash];
        Assert.Equal(usual.Zip(more, (limit, extra) => limit + extra), match.Ask(() =>
        {
            var hub = MainMenuManager.Instance;
            return new[] { hub.medkit, hub.fragGrenade, hub.sw, hub.sb, hub.fb }.Select(kind => kind.UsageLimits).ToArray();
        }));
    }

    [Fact]
    public void The_medic_heals_with_each_kill()
    {
        using var match = Begun(MedicWhoHeals);
        match.Do(() =>
        {
            var (me, enemy) = (MatchRun.Me, Enemy);
            me.OnFreezeTimePassed();
            enemy.OnFreezeTimePassed();
            me.Damage(new() { damage = 1000, originalSource = enemy.Transform });
            enemy.Damage(new() { damage = 5000, originalSource = me.Transform });
        });
        Assert.Equal(120, match.Ask(() => MatchRun.Me.playerHealth.HealthPoints), 0.01f);
    }

    /// In peace, since bots would shoot.
    static MatchRun Begun(byte soldier)
    {
        var match = Play.Match(minutes: 5).InPeace();
        match.Do(() => Wear(soldier));
        return match.Begin();
    }

    static PlayerManager Enemy => MatchRun.Manager.playerList.Values.First(player => player.IsAI);

    static void Wear(byte soldier) =>
        DataManager.Instance.Gamedata.PlayerItems.unlockedPlayerItems = [new() { itemId = soldier, isEquipped = true, equippedTextureId = soldier }];
}
