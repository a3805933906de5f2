namespace Ferrowind.Tests;

public sealed class RoundTests
{
    /// Time for the scoreboard, and for the fades around it.
    const float Pause = 25;

    static GameData Profile => DataManager.Instance.Gamedata;
    static WeaponManager Weapons => MatchRun.Me.weaponManager;
    static ScoreboardPanel Scoreboard => MainMenuManager.Instance.scoreboardPanel;

    [Theory]
    [InlineData(GameMode.DeathMatch, 2)]
    [InlineData(GameMode.TeamdeathMatch, 1)]
    [InlineData(GameMode.HardcoreMode, 1)]
    [InlineData(GameMode.SurvivalMatch, 1)]
    public void A_round_ends_by_the_clock_and_the_next_one_begins_by_itself(GameMode mode, int rounds)
    {
        using var match = Play.Match(mode: mode).InPeace().Begin();
        for (int round = 1; round <= rounds; round++)
        {
            match.Do(() => Weapons.UpdateAmmoCount(0, 1, Weapons.currentWeaponId));
            match.RunUntil(() => Scoreboard.Object.ActiveInHierarchy, 62);
            Assert.Equal(round, match.Ask(() => Profile.GamesPlayed));
            match.RunUntil(() => !Scoreboard.Object.ActiveInHierarchy, Pause);
            match.Run(5);
            Assert.True(match.Ask(() => MatchRun.Manager.playerList.Values.All(player => player.playerMissionProgress.NoOfKills <= 1)));
            Assert.True(match.Ask(() => MatchRun.Me.IsAlive() && !MatchRun.Me.isPlayerHidden && InGamePlayUi.Instance.Object.ActiveInHierarchy));
            Assert.True(match.Ask(() => MatchRun.Me.weaponManager.laserBeam!.Enabled)); // automatic fire goes on
            Assert.True(match.Ask(() => match.World.Scenes.Find("Ambience")!.Get<AudioSource>()!.IsPlaying));
            Assert.InRange(match.Ask(() => MatchRun.Manager.secondsRemainingInRound), 50, 58);
            Assert.Equal(match.Ask(() => Weapons.currentWeapon!.ClipSize), match.Ask(() => Weapons.currentWeapon!.CurrentAmmo));
        }
    }

    /// Not the last mission of all, which stays completed for ever.
    [Fact]
    public void A_mission_ends_the_match_only_while_its_reward_waits()
    {
        using var match = Play.Match().InPeace().Begin();
        match.Do(() =>
        {
            var missions = MissionsManager.Instance!;
            for (int task = 0; task < missions.CurrentMissionInPlay!.missionTasks.Count; task++) missions.ModifyTaskValue(task, 1000, isTaskCompleted: true);
            Assert.Equal((true, true), (missions.IsCurrentMissionCompleted(), MatchRun.Manager.isLastRound));
            match.World.Preferences.Delete(MissionsManager.OwedPreference);
            Assert.Equal((true, false), (missions.IsCurrentMissionCompleted(), MatchRun.Manager.isLastRound));
        });
    }

    [Fact]
    public void After_two_team_matches_the_way_leads_to_the_menu()
    {
        using var match = Play.Match(mode: GameMode.TeamdeathMatch).Begin();
        match.Do(() => MainMenuManager.Instance.teamRoundPlayed = 1);
        match.Run(1);
        match.Do(() => MatchRun.Manager.RpcRestartGame());
        match.Run(20);
        Assert.Equal((true, true), match.Ask(() => (Scoreboard.Object.ActiveInHierarchy, Scoreboard.playAgainButton.Object.ActiveInHierarchy)));

        match.Do(() => Scoreboard.PlayAgainButtonClicked());
        int cash = match.Ask(() => Profile.Cash), reward = match.Ask(() => Scoreboard.Total.Cash);
        match.Do(() => Profile.AdFreePurchased = true); // pays without a card
        for (int i = 0; i < 2; i++) match.Do(() => Scoreboard.didNotClaimBonusPopup.OnX2ClaimButtonClicked());
        Assert.Equal((cash + reward, true), match.Ask(() => (Profile.Cash, Scoreboard.didNotClaimBonusPopup.afterClaimBonusPopup.ActiveInHierarchy)));

        match.Do(() => Scoreboard.didNotClaimBonusPopup.OnCloseButtonClick());
        match.Do(() => Scoreboard.PlayAgainButtonClicked());
        match.RunUntil(() => GameManager.Instance == null, 20);
        Assert.Empty(match.Ask(() => Profile.Pending2XClaimData.pending2XClaims));
    }

    [Fact]
    public void After_a_team_match_one_sees_his_deeds_then_the_teams_and_plays_on_once()
    {
        using var match = Play.Match(mode: GameMode.TeamdeathMatch).InPeace().Begin();
        match.Run(12);
        int beginnings = 0;
        match.Do(() =>
        {
            GameManager.gameRestart += () => beginnings++;
            MatchRun.Me.gamePlayEventSync.noOfHeadShots++;
            foreach (var player in MatchRun.Manager.playerList.Values)
                player.playerMissionProgress.NoOfKills = player == MatchRun.Me ? 2 : TeamManager.Instance!.ShuPlayerLocalPlayerNiRoomMaChe(player) ? 0 : 1;
            MatchRun.Manager.RpcRestartGame();
        });
        match.RunUntil(() => Scoreboard.teamRewardScreen.ActiveInHierarchy, 1);
        Assert.Equal((true, false), match.Ask(() => (Scoreboard.hariGyaNuMathalu.Active, Scoreboard.victoryText.Object.Active))); // the best one, too, has lost
        Assert.InRange(match.Ask(() => Scoreboard.totalRakhadvanoTime), 10, 12);
        match.RunUntil(() => Scoreboard.teamDeathMatchScoreboard.ActiveInHierarchy, 5);
        match.Run(Pause);
        Assert.Equal((1, false), (beginnings, match.Ask(() => Scoreboard.Object.ActiveInHierarchy)));
    }

    /// Twice as many as play alone.
    [Fact]
    public void A_full_house_lies_over_nothing()
    {
        using var match = Play.Match().InPeace().Begin();
        match.Do(() => MatchRun.Manager.RpcRestartGame());
        match.RunUntil(() => Scoreboard.Object.ActiveInHierarchy, 5);
        match.Do(() => Scoreboard.FillContainer(Scoreboard.containerTransform, [.. MatchRun.Manager.playerList.Values]));
        match.Run(0.1f);
        match.Do(() =>
        {
            var list = Scoreboard.containerTransform;
            Assert.Equal(17, list.Count);
            var below = (RectTransform)Scoreboard.Object.GetBelow<TaskList>()!.Transform;
            Assert.InRange(((RectTransform)list[16]).Centre.Y - below.Centre.Y, 0.8f * below.Size.Y, 2 * below.Size.Y);
        });
    }

    [Fact]
    public void A_round_is_closed_once_whoever_asks_for_it()
    {
        using var match = Play.Match().Begin();
        match.Run(5);
        int ends = 0;
        match.Do(() =>
        {
            MatchRun.Manager.roundLimitReached += () => ends++;
            for (int i = 0; i < 3; i++) MatchRun.Manager.RpcRestartGame();
        });
        match.Run(2);
        match.Do(() => MatchRun.Manager.RpcRestartGame());
        Assert.Equal((1, 1), (ends, match.Ask(() => Profile.GamesPlayed)));
    }
}
