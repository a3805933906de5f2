namespace Ferrowind.Tests;

/// Seven bots, left alone in an arena.
public sealed class BotTests
{
    [Fact]
    public void They_wait_for_the_match_and_then_roam_and_fight_without_getting_stuck()
    {
        using var match = new BotMatch(seed: 4);
        match.Play(2.5f);
        Assert.All(match.Diaries, diary => Assert.InRange(diary.Walked, 0, 1));

        match.Begin();
        match.Play(60);
        Assert.Equal(7, match.Diaries.Count);
        Assert.All(match.Diaries, diary => Assert.True(diary.Walked > 80 && diary.Still < 15 && diary.Lowest > -20 && diary.Crowded < 4, match.Report()));
        Assert.True(match.Diaries.Count(diary => diary.Kills > 0) >= 3, match.Report());

        // Where they lie in wait is up to the dice, and some minutes have little cover.
        for (int more = 0; more < 12 && !HaveLainInWait(); more++) match.Play(10);
        Assert.True(HaveLainInWait(), match.Report());

        bool HaveLainInWait() => match.Diaries.Count(diary => diary.Crouched > 1) >= 3 && match.Diaries.Any(diary => diary.OnWatch > 5);
    }

    [Fact]
    public void The_last_one_alive_leaves_a_survival_match_through_the_gate()
    {
        using var match = Play.Match(mode: GameMode.SurvivalMatch, minutes: 5).Begin();
        match.Run(1);
        match.Do(() =>
        {
            foreach (var player in MatchRun.Manager.playerList.Values.Skip(1)) player.MakePlayerDead(isHeadShot: false);
        });
        match.RunUntil(() => MatchRun.Manager.playerList.Values.First().HasWonRound(), 60);
    }

    [Fact]
    public void None_is_called_like_another_or_like_the_player()
    {
        using var match = Play.Match().Begin();
        string[] names = match.Ask(() =>
        {
            DataManager.Instance.Gamedata.playerName = "IFEOMA";
            return Enumerable.Range(0, 200).Select(_ => PlayerSpawner.Instance!.GetBotPlayerName()).Append("IFEOMA").ToArray();
        });
        Assert.Equal(names.Length, names.Select(name => name.Split(' ')[0]).Distinct(StringComparer.OrdinalIgnoreCase).Count());
    }

    [Fact]
    public void They_can_hit_a_player_who_sees_himself_in_first_person()
    {
        using var match = Play.Match().Begin();
        Assert.True(match.Ask(() =>
        {
            var chest = MatchRun.Me.raycastTarget!.Position;
            return match.World.Physics.CastRay(chest + new Vector3(0, 0, 2), -Vector3.UnitZ, 2, LayerHolder.RayMask("botHitTest"), out var hit)
                && hit.Object!.Root == MatchRun.Me.Object;
        }));
    }

    [Fact]
    public void Who_crouches_behind_something_low_can_be_neither_seen_nor_hit()
    {
        using var match = Play.Match().InPeace().Begin();
        match.Do(() => MatchRun.Me.Transform.Position = new(0, 50, 0));
        foreach (bool crouches in new[] { false, true })
        {
            match.Do(() => MatchRun.Me.Crouching(crouches));
            Assert.Equal(!crouches, match.Ask(() => MatchRun.Me.raycastTarget!.Position.Y > 51.5f));
            Assert.Equal(!crouches, match.Ask(() => match.World.Physics.CastRay(new(0, 53, 4), -Vector3.UnitZ, 4, LayerHolder.RayMask("botHitTest"), out _)));
        }
    }

    [Fact]
    public void A_team_mate_is_no_target()
    {
        using var match = Play.Match(mode: GameMode.TeamdeathMatch).Begin();
        match.Run(5);
        Assert.All(match.Ask(Bots),
            bot => Assert.NotEqual(bot.playerManager.playerId.TeamId, match.Ask(() => bot.targetTransform!.Object.Get<PlayerManager>()!.playerId.TeamId)));
    }

    [Fact]
    public void A_flash_holds_them_for_its_time()
    {
        using var match = Play.Match().Begin();
        match.Run(2);
        var bot = match.Ask(Bots)[0];
        match.Do(() => bot.FlashBombEffect(3));
        var place = match.Ask(() => bot.Transform.Position);
        match.Run(2.5f);
        Assert.Equal(place, match.Ask(() => bot.Transform.Position));
        match.Run(3);
        Assert.NotEqual(place, match.Ask(() => bot.Transform.Position));
    }

    [Fact]
    public void A_second_flash_holds_them_as_long_as_any()
    {
        using var match = Play.Match().Begin();
        match.Run(2);
        var bot = match.Ask(Bots)[0];
        match.Do(() => bot.FlashBombEffect(2));
        match.Run(1);
        match.Do(() => bot.FlashBombEffect(4));
        var place = match.Ask(() => bot.Transform.Position);
        match.Run(3.5f);
        Assert.Equal(place, match.Ask(() => bot.Transform.Position));
        match.Run(3);
        Assert.NotEqual(place, match.Ask(() => bot.Transform.Position));
    }

    [Fact]
    public void Smoke_hides_from_them_until_the_last_cloud_has_gone()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(1);
        var first = match.Ask(Smoke);
        match.Run(1);
        var second = match.Ask(Smoke);
        match.Run(1);
        End(first);
        Assert.True(IsHidden());
        End(second);
        Assert.False(IsHidden());

        bool IsHidden() => match.Ask(() => MatchRun.Me.targetScript!.targetOutOfSight);

        void End(SceneObject cloud)
        {
            match.Do(() => match.World.Pools[Constants.BulletPoolName].Despawn(cloud));
            match.Run(0.1f);
        }

        SceneObject Smoke() => match.World.Pools[Constants.BulletPoolName]
            .Spawn(match.World.Assets.Load<SceneObject>("blasts/34")!, MatchRun.Me.Transform.Position, Quaternion.Identity);
    }

    static BaseScript[] Bots() => [.. MatchRun.Manager.playerList.Values.Where(player => player.IsAI).Select(player => player.Object.Get<BaseScript>()!)];
}
