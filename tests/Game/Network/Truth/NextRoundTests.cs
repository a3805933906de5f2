namespace Ferrowind.Tests;

/// Who begins a round after the others knows what has happened in it by then.
public sealed class NextRoundTests
{
    const int Crate = 1, Gone = 0, Damaged = 1, LeftOfDamaged = 50;
    const float UntilAllPlay = 30, UntilAllMayShoot = 7, UntilEnd = 20, Scoreboard = 40, Hanging = 4, LongHanging = 25, UntilAllHaveHeard = 1.5f;
    const float UntilReminded = 4, Push = 3;

    static GameManager Match => GameManager.Instance!;

    [Fact]
    public void Online()
    {
        using var all = Play.Online(3);
        foreach (var game in all.Games) SeveralGames.Do(game, () => DataManager.Instance.aiAllowedInOnline = false); // or one may kill his own player
        foreach (var game in all.Games) OnlinePlayers.Play(game, GameMode.SurvivalMatch);
        all.RunUntil(() => all.Games.All(OnlinePlayers.CanAct), UntilAllPlay);
        HangWhileTheNextRoundBegins(all, isSurvival: true);
    }

    [Fact]
    public void On_a_local_network()
    {
        using var all = Play.Together(3);
        all.Meet().Begin();
        HangWhileTheNextRoundBegins(all, isSurvival: false);
    }

    [Fact]
    public void Who_hangs_from_one_round_into_the_next_sees_the_others_there()
    {
        using var all = Play.Online(2);
        foreach (var game in all.Games) OnlinePlayers.Play(game);
        all.RunUntil(() => all.Games.All(OnlinePlayers.CanAct), UntilAllPlay);
        all.Run(UntilAllMayShoot);
        var (leader, slow) = (all.Games.Single(game => game.Rooms.IsMaster), all.Games.Single(game => !game.Rooms.IsMaster));
        SeveralGames.Do(leader, () => RoundClock.Instance.Correct(4));
        all.Run(2);
        all.Halt(slow, LongHanging);
        Assert.False(IsReading(leader));
        all.Run(1);
        all.RunUntil(() => !all.Games.Any(IsReading), Scoreboard);
        all.Run(UntilAllHaveHeard);
        Assert.All(all.Ask(() => Match.playerList.Values.Count(player => player.isPlayerHidden)), hidden => Assert.Equal(0, hidden));

        // Whoever still gives him a place by now doesn't carry him away
        var (id, place) = (slow.Ask(IdOfMe), slow.Ask(PlaceOfMe));
        SeveralGames.Do(leader, () => Match.RpcSetPlayersPosition(id, Match.GetNextSpawnPositionOnRespawn(Match.GetPlayerOfId(id)!)));
        all.Run(UntilAllHaveHeard);
        Assert.InRange(Vector3.Distance(place, slow.Ask(PlaceOfMe)), 0, Push);
    }

    [Fact]
    public void Who_begins_after_somebody_has_left_does_not_stand_where_another_began()
    {
        const float Apart = 10;
        using var all = Play.Online(3);
        foreach (var game in all.Games)
        {
            SeveralGames.Do(game, () => DataManager.Instance.aiAllowedInOnline = false);
            OnlinePlayers.Play(game);
            all.RunUntil(() => OnlinePlayers.CanAct(game), UntilAllPlay);
        }
        all.Run(UntilAllMayShoot);
        var (leaver, early, late) = (all.Games[0], all.Games[1], all.Games[2]);
        SeveralGames.Do(all.Games.First(game => game.Rooms.IsMaster), () => RoundClock.Instance.Correct(2));
        all.RunUntil(() => all.Games.All(IsReading), UntilEnd);
        all.Halt(late, Hanging);
        all.RunUntil(() => !IsReading(early), Scoreboard);
        var place = early.Ask(PlaceOfMe);
        all.Close(leaver);
        all.Run(1);
        Assert.True(IsReading(late));
        all.RunUntil(() => !IsReading(late), Scoreboard);
        Assert.InRange(Vector3.Distance(place, late.Ask(PlaceOfMe)), Apart, float.MaxValue);
    }

    /// The others have begun already, and hear once more how he stood before he begins himself.
    [Fact]
    public void Who_ends_a_round_on_his_knees_stands_in_the_next_one()
    {
        using var all = Play.Online(2);
        foreach (var game in all.Games) OnlinePlayers.Play(game);
        all.RunUntil(() => all.Games.All(OnlinePlayers.CanAct), UntilAllPlay);
        all.Run(UntilAllMayShoot);
        var (early, late) = (all.Games[0], all.Games[1]);
        int id = late.Ask(IdOfMe);
        SeveralGames.Do(late, () => Match.LocalPlayer!.gameethaydamagenailevanu = true);
        SeveralGames.Do(late, () => Match.LocalPlayer!.Crouching(true));
        SeveralGames.Do(all.Games.First(game => game.Rooms.IsMaster), () => RoundClock.Instance.Correct(2));
        all.RunUntil(() => all.Games.All(IsReading), UntilEnd);
        all.Halt(late, Hanging);
        all.RunUntil(() => !IsReading(early), Scoreboard);
        SeveralGames.Do(late, () => Match.LocalPlayer!.SendPostureAgain());
        all.Run(UntilAllHaveHeard);
        Assert.True(IsReading(late));
        Assert.True(IsLow());
        all.RunUntil(() => !IsReading(late), Scoreboard);
        all.Run(UntilReminded);
        Assert.False(IsLow());

        bool IsLow() => early.Ask(() => Match.GetPlayerOfId(id)!.playerViewManager.thirdPersonAnimationController!.IsCrouching);
    }

    static void HangWhileTheNextRoundBegins(SeveralGames all, bool isSurvival)
    {
        var (first, second, slow) = (all.Games[0], all.Games[1], all.Games[2]);
        all.Run(UntilAllMayShoot);
        BreakThings(second); // in the old round, which must leave no traces
        all.Run(UntilAllHaveHeard);
        SeveralGames.Do(all.Games.First(game => game.Rooms.IsMaster || game.Lan.ServerActive), () => RoundClock.Instance.Correct(2));
        all.RunUntil(() => all.Games.All(IsReading), UntilEnd);
        all.Halt(slow, Hanging);
        all.RunUntil(() => !IsReading(first) && !IsReading(second), Scoreboard);
        Assert.True(IsReading(slow));

        Assert.All(Seen(), seen => Assert.DoesNotContain("False", seen));
        var (victim, killer) = (first.Ask(IdOfMe), second.Ask(IdOfMe));
        BreakThings(second);
        SeveralGames.Do(second, () => Match.LocalPlayer!.gamePlayEventSync.NoOfGrenadeKill++);
        all.Shoot(victim, killer);
        all.Run(UntilAllHaveHeard);
        Assert.True(IsReading(slow));
        all.RunUntil(() => !IsReading(slow), Hanging + 1);
        all.Run(UntilAllHaveHeard);

        string[] views = Seen();
        Assert.All(views, view => Assert.Equal(views[0], view));
        Assert.Contains($"{killer}: 1/0 1", views[0]);
        Assert.Contains($"{victim}: 0/1 0", views[0]);
        Assert.Contains($"barrels 0 {LeftOfDamaged} 200", views[0]);
        if (isSurvival) Assert.Contains($"{victim}: 0/1 0 False", views[0]);

        string[] Seen() => all.Ask(Describe);
    }

    static bool IsReading(World game) => game.Ask(() => Match.isRoundClosed);
    static int IdOfMe() => Match.LocalPlayer!.playerId.Id;
    static Vector3 PlaceOfMe() => Match.LocalPlayer!.Transform.Position;

    static void BreakThings(World game) => SeveralGames.Do(game, () =>
    {
        var me = Match.LocalPlayer!;
        me.SendUsedCrate(Crate);
        me.SendExplosionHealth(Gone, 0, me.playerId.Id);
        me.SendExplosionHealth(Damaged, LeftOfDamaged, me.playerId.Id);
    });

    static string Describe()
    {
        var players = Match.playerList.Values.OrderBy(player => player.playerId.Id).Select(player => (player, player.playerMissionProgress))
            .Select(each => $"{each.player.playerId.Id}: {each.playerMissionProgress.NoOfKills}/{each.playerMissionProgress.NoOfDeaths} "
                + $"{each.player.gamePlayEventSync.NoOfGrenadeKill} {each.player.IsAlive()}");
        return string.Join('\n', [.. players, $"crates {string.Concat(CrateManager.Instance!.crateItems.Select(crate => crate.Active ? 'c' : '-'))}",
            $"barrels {string.Join(' ', ExplosionManager.Instance!.explosionItems.Select(barrel => barrel.Health))}"]);
    }
}
