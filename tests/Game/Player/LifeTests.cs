namespace Ferrowind.Tests;

public sealed class LifeTests
{
    const int Rifle = 0;

    static PlayerManager Bot => MatchRun.Manager.playerList.Values.First(player => player.IsAI);

    /// Damage, part of the body, and the health that it costs a bot of 80 points.
    [Theory]
    [InlineData(GameMode.DeathMatch, 100, 1, 10)]
    [InlineData(GameMode.DeathMatch, 100, DamageParameters.Head, 15)]
    [InlineData(GameMode.HardcoreMode, 100, 1, 20)]
    [InlineData(GameMode.DeathMatch, -5, 1, 0)]
    [InlineData(GameMode.DeathMatch, float.NaN, 1, 0)]
    public void A_hit_costs(GameMode mode, float damage, int part, float health)
    {
        using var match = Fighting(mode);
        match.Do(() => Hit(Bot, MatchRun.Me, damage, part));
        Assert.Equal(80 - health, match.Ask(() => Bot.playerHealth.HealthPoints), 0.01f);
    }

    [Fact]
    public void Armour_takes_most_of_a_hit_but_not_at_the_head()
    {
        using var match = Fighting();
        match.Do(() => MatchRun.Me.hasArmour = true);
        match.Do(() => Hit(MatchRun.Me, Bot, 100, 1));
        Assert.Equal((196, 90), match.Ask(() => ((int)MatchRun.Me.playerHealth.HealthPoints, (int)MatchRun.Me.playerHealth.KevlarHealth)));
        match.Do(() => Hit(MatchRun.Me, Bot, 100, DamageParameters.Head));
        Assert.Equal((181, 90), match.Ask(() => ((int)MatchRun.Me.playerHealth.HealthPoints, (int)MatchRun.Me.playerHealth.KevlarHealth)));
    }

    [Fact]
    public void A_team_does_not_hurt_itself()
    {
        using var match = Fighting(GameMode.TeamdeathMatch);
        match.Do(() =>
        {
            foreach (var bot in MatchRun.Manager.playerList.Values.Where(player => player.IsAI)) Hit(bot, MatchRun.Me, 50, 1);
        });
        Assert.All(match.Ask(() => MatchRun.Manager.playerList.Values.Where(player => player.IsAI).ToArray()),
            bot => Assert.Equal(bot.playerId.TeamId == match.Ask(() => MatchRun.Me.playerId.TeamId), bot.playerHealth.HealthPoints == 80));
    }

    [Fact]
    public void Who_dies_falls_is_counted_and_comes_back()
    {
        using var match = Fighting();
        var (me, bot) = match.Ask(() => (MatchRun.Me, Bot));
        match.Do(() => Hit(bot, me, 5000, 1));
        Assert.Equal((false, 1, 1), (bot.IsAlive(), me.playerMissionProgress.NoOfKills, bot.playerMissionProgress.NoOfDeaths));
        Assert.All(bot.ragdollController!.bodies, body => Assert.False(body.Kinematic));
        match.RunUntil(bot.IsAlive, limit: 8);
        Assert.All(bot.ragdollController.bodies, body => Assert.True(body.Kinematic));
        match.Do(() => Hit(bot, me, 5000, 1));
        Assert.True(bot.IsAlive(), "Nothing hurts in the first seconds");
    }

    [Fact]
    public void The_dead_watch_and_return_to_their_earlier_view()
    {
        using var match = Fighting();
        var me = match.Ask(() => MatchRun.Me);
        Assert.Equal(CameraMode.FPS, View());
        foreach (var next in new[] { CameraMode.ThirdPerson, CameraMode.TopView, CameraMode.FPS, CameraMode.ThirdPerson, CameraMode.TopView })
        {
            match.Do(new NextCameraModeComand().Execute);
            Assert.Equal(next, View());
        }
        match.Do(() => Hit(me, Bot, 50000, 1));
        Assert.Equal(CameraMode.ThirdPerson, View());
        match.Run(4);
        Assert.NotNull(me.thirdPersonCamera!.Object.Get<SmoothFollow>());
        match.Do(me.RespawnPlayer);
        Assert.True(me.IsAlive());
        Assert.Equal(CameraMode.TopView, View());
        Assert.Null(me.thirdPersonCamera.Object.Get<SmoothFollow>());

        CameraMode View() => match.Ask(() => MatchRun.Manager.CameraMode);
    }

    [Fact]
    public void The_dead_of_one_round_begin_the_next_whole_and_armed()
    {
        using var match = Fighting();
        var (me, bot) = match.Ask(() => (MatchRun.Me, Bot));
        match.Do(() =>
        {
            Hit(bot, me, 5000, 1);
            Hit(me, bot, 5000, 1);
            MatchRun.Manager.RestartGame();
        });
        bool hasBegun = false;
        match.Do(() => GameManager.gameRestart += () => hasBegun = true);
        match.RunUntil(() => hasBegun, limit: 30);
        match.Run(3);
        foreach (var player in new[] { me, bot })
        {
            Assert.True(player.IsAlive() && player.weaponManager.currentWeapon!.Object.ActiveInHierarchy, player.Object.Name);
            Assert.True(player.playerViewManager.thirdPersonAnimationController!.aimIk!.Enabled, player.Object.Name);
            Assert.All(player.ragdollController!.bodies, body => Assert.True(body.Kinematic));
        }
        Assert.Equal(CameraMode.FPS, match.Ask(() => MatchRun.Manager.CameraMode));
    }

    [Fact]
    public void Who_falls_out_of_the_arena_comes_back_and_nobody_is_credited()
    {
        using var match = Fighting();
        var bot = match.Ask(() => Bot);
        (string, string, int) told = default;
        match.Do(() =>
        {
            bot.onePlayerDied += (victim, killer, weapon, _) => told = (victim, killer, weapon);
            Hit(bot, MatchRun.Me, 50, 1);
            bot.Object.Get<NavigationAgent>()!.Enabled = false;
            bot.Transform.Position = new(0, -30, 0);
        });
        match.RunUntil(() => !bot.IsAlive(), limit: 1);
        Assert.Equal((bot.playerId.PlayerName, bot.playerId.PlayerName, bot.weaponManager.currentWeaponId), told);
        match.RunUntil(bot.IsAlive, limit: 8);
        Assert.True(bot.Transform.Position.Y > -1);
        Assert.Equal(0, match.Ask(() => MatchRun.Me.playerMissionProgress.NoOfKills));
    }

    /// Nobody shoots yet, but everybody can be hurt.
    static MatchRun Fighting(GameMode mode = GameMode.DeathMatch)
    {
        var match = Play.Match(mode: mode, minutes: 5).InPeace().Begin();
        match.Run(1);
        match.Do(() =>
        {
            foreach (var player in MatchRun.Manager.playerList.Values) player.OnFreezeTimePassed();
        });
        return match;
    }

    static void Hit(PlayerManager victim, PlayerManager shooter, float damage, int part) =>
        victim.Damage(new() { damage = damage, detectedAccessoryNo = part, sourceId = Rifle, originalSource = shooter.Transform });
}
