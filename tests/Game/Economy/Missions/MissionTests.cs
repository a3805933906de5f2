/*
 * Tests missions in a menu visit or a running match: task progress, stars by rounds played,
 * rewards and the popup that celebrates them. Most tests load a mission by its number, push task
 * values through Missions or play for them, and then read back the progress, the profile or the
 * visible screen. The static properties reach the managers of the world at hand, so code that uses
 * them runs inside Do, Ask or match.Do. Tests of what is kept open one visit after another on the
 * same temporary folder.
 */
namespace Ferrowind.Tests;

public sealed class MissionTests
{
    /// <summary>
    /// Weapon ids as OnGunUpgraded takes them. The first task of mission 3 counts an upgrade of 4
    /// and ignores one of 0.
    /// </summary>
    const int Rifle = 0, Carbine = 4;

    /// <summary>
    /// Looked up at each use and never kept in a field: a test may open several visits in turn, and
    /// a kept manager would belong to a closed one.
    /// </summary>
    static MainMenuManager Hub => MainMenuManager.Instance;
    static MissionsManager Missions => MissionsManager.Instance!;
    static GameData Profile => DataManager.Instance.Gamedata;

    /// <summary>
    /// Values stand in the order of the tasks, so an index here is the index ModifyTaskValue takes.
    /// A mission must be in play, or this fails on null.
    /// </summary>
    static float[] Progress => [.. Missions.CurrentMissionInPlay!.missionTasks.Select(task => task.currentValue)];

    /// <summary>
    /// Limits are inclusive, and the rounds left count the one about to be played: left = maxRound
    /// + 1 - rounds. With a limit of 2, 0 rounds leave 3 and 2 rounds leave 1; after 3 rounds the
    /// limit of 4 applies, leaving 4 + 1 - 3 = 2. Past both limits one star remains and there is
    /// nothing left to count, hence null.
    /// </summary>
    [Theory]
    [InlineData(0, 3, 3)]
    [InlineData(2, 3, 1)]
    [InlineData(3, 2, 2)]
    [InlineData(5, 1, null)]
    public void Fewer_rounds_bring_more_stars(int rounds, int stars, int? left)
    {
        var mission = new MissionTasksData { threeStar = new() { maxRound = 2 }, twoStar = new() { maxRound = 4 } };
        Assert.Equal((stars, left), (mission.StarsAfter(rounds), mission.RoundsLeft(rounds)));
    }

    [Fact]
    public void A_mission_left_half_done_goes_on_where_it_was_left()
    {
        using var folder = new TemporaryFolder();
        using (var visit = Visit.Menu(folder.Path))
        {
            Do(visit, () =>
            {
                // A finished mission 1 is what unlocks mission 2. Mission 3 stays locked below,
                // because 2 is only begun.
                Profile.CompletedMissions.AddOrUpdate(1, 3);
                Missions.LoadMissionDataToCurrentMissionOfId(2, firstTimeLoad: false);
                Missions.ModifyTaskValue(0, 7, isTaskCompleted: false);
                // Progress belongs to its own mission: the 7 just given to mission 2 must not show
                // up in mission 1.
                Missions.LoadMissionDataToCurrentMissionOfId(1, firstTimeLoad: false);
                Assert.Equal([0, 0, 0], Progress);
                Assert.Equal((true, false), (Missions.IsUnlocked(2), Missions.IsUnlocked(3)));
            });
        }
        using var later = Visit.Menu(folder.Path);
        Do(later, () =>
        {
            Assert.Equal(1, Missions.CurrentMissionId);
            // The second visit starts on mission 1, the last one loaded, so mission 2 has to be
            // loaded again before its stored 7 can be read.
            Missions.LoadMissionDataToCurrentMissionOfId(2, firstTimeLoad: false);
            Assert.Equal([7, 0, 0], Progress);
        });
    }

    [Fact]
    public void Who_has_watched_a_former_mission_says_nothing_about_the_next()
    {
        using var visit = Visit.Menu();
        Do(visit, () =>
        {
            // Mission 3 waits for an upgrade of the carbine. Once mission 1 has taken its place,
            // that same upgrade must not complete task 0 of mission 1.
            Missions.LoadMissionDataToCurrentMissionOfId(3, firstTimeLoad: false);
            Missions.LoadMissionDataToCurrentMissionOfId(1, firstTimeLoad: false);
            Hub.gunSelectScript.OnGunUpgraded(Carbine, 0);
            Assert.False(Missions.GetCompleteStatusOfTaskAt(0));

            // The counterpart: with mission 3 in play the carbine does count, so the refusal above
            // came from the change of mission and not from the weapon.
            Missions.LoadMissionDataToCurrentMissionOfId(3, firstTimeLoad: false);
            Hub.gunSelectScript.OnGunUpgraded(Rifle, 0);
            Assert.False(Missions.GetCompleteStatusOfTaskAt(0));
            Hub.gunSelectScript.OnGunUpgraded(Carbine, 0);
            Assert.True(Missions.GetCompleteStatusOfTaskAt(0));
        });
    }

    [Fact]
    public void The_reward_is_paid_once_even_if_the_program_ends_before_it_shows()
    {
        using var folder = new TemporaryFolder();
        // The visit closes right after the last task is done, which leaves the popup no time to
        // appear. The next visit has to make up for it.
        using (var visit = Visit.Menu(folder.Path)) Do(visit, FinishMission);
        using (var visit = Visit.Menu(folder.Path))
        {
            visit.WaitUntil(() => Hub.missionPopup.Object.ActiveInHierarchy);
            // No round was played, so the three star reward is due. A new profile holds no cash or
            // gold, so the balance must equal the reward exactly; paying twice would double it.
            var reward = visit.Ask(() => MissionsDataHolder.Instance.GetMissionDataOf(1).threeStar);
            Assert.Equal((reward.cashReward, reward.goldReward, 2), visit.Ask(() => (Profile.Cash, Profile.Gold, Missions.CurrentMissionId)));
        }
        using var later = Visit.Menu(folder.Path);
        later.World.Run(2);
        Assert.False(later.Ask(() => Hub.missionPopup.Object.ActiveInHierarchy));
        // Single throws on none as well as on several, so this also proves that the claim was
        // entered just once.
        Assert.Equal(TwoXClaimType.missionComplete, later.Profile.Pending2XClaimData.pending2XClaims.Single().claimType);
    }

    [Fact]
    public void A_replay_keeps_the_best_stars_and_leads_back_to_the_first_mission_that_was_never_done()
    {
        using var visit = Visit.Menu();
        Do(visit, () =>
        {
            for (int mission = 1; mission <= 3; mission++) Profile.CompletedMissions.AddOrUpdate(mission, 3);
            Missions.LoadMissionDataToCurrentMissionOfId(2, firstTimeLoad: false);
            // Ten rounds make this a slow replay; the 3 stars already stored must survive it.
            for (int round = 0; round < 10; round++) Missions.RoundPlayed();
            FinishMission();
            Assert.Equal((3, false), (Profile.CompletedMissions[2], Missions.IsNewMission));
            // Missions 1 to 3 are all in CompletedMissions, so the next one is 4 and not 3, the
            // number after the replayed one.
            Missions.LoadNextMission();
            Assert.Equal(4, Missions.CurrentMissionId);
        });
    }

    [Fact]
    public void Rows_break_with_a_death_and_windows_with_their_last_round()
    {
        using var match = Play.Match(minutes: 5).Begin();
        match.Run(3);
        match.Do(() =>
        {
            DataManager.Instance.timeToWaitAfterRoundLimitReached = 1;
            Begin(4);
            Kill(9);
        });
        // Nobody is killed after the first 9, so the count stands at 9 through all 3 rounds of the
        // window. The third restart closes the window short of 25, and the count drops to 0.
        for (int round = 1; round <= 3; round++)
        {
            Assert.Equal(9, match.Ask(() => Progress[1])); // 25 in 3 rounds
            match.Do(() => MatchRun.Manager.RestartGame());
            match.RunUntil(() => !MatchRun.Manager.isRoundClosed, 20);
        }
        match.Do(() =>
        {
            Assert.Equal(0, Progress[1]);
            Begin(6);
            Kill(4);
            // A death leaves the shown 4 as it is; the next kill then starts a new row at 1
            // instead of reaching 5.
            MatchRun.Me.MakePlayerDead(isHeadShot: false);
            Assert.Equal(4, Progress[2]); // 5 in a row
            Kill(1);
            Assert.Equal(1, Progress[2]);
        });

        static void Kill(int times)
        {
            for (int i = 0; i < times; i++) MatchRun.Me.YouKilledEnemy(MatchRun.Me.Transform, isHeadShot: false);
        }

        static void Begin(int mission)
        {
            // InitializeTasksInGame is given no mission number, so the mission has to be loaded
            // before it is called.
            Missions.LoadMissionDataToCurrentMissionOfId(mission, firstTimeLoad: false);
            MissionTasksInitializer.Instance.InitializeTasksInGame();
        }
    }

    [Fact]
    public void Battle_shows_the_present_mission_which_leads_to_all_others_and_back()
    {
        using var visit = Visit.Menu();
        visit.Click("UiBattle");
        visit.Click(nameof(MissionBand));
        Assert.Equal((true, false), (visit.Sees(nameof(MissionScreen)), visit.Sees(nameof(SelectGameMode))));
        visit.Click("Mission2");
        Assert.False(visit.Ask(() => Hub.missionPanelUi.missions.quickPlayButton.Interactable)); // still locked
        visit.Press(Key.Escape);
        Assert.Equal((false, true), (visit.Sees(nameof(MissionScreen)), visit.Sees(nameof(SelectGameMode))));
        visit.Click(nameof(MissionBand));
        visit.Click("UiPlay");
        Assert.True(visit.Sees("UiPlayOffline"));
        visit.Press(Key.Escape);
        Assert.True(visit.Sees("UiBattle"));
    }

    [Fact]
    public void What_finishes_a_mission_in_the_menu_is_celebrated_there()
    {
        using var visit = Visit.Menu();
        Do(visit, () =>
        {
            // Tasks 1 and 2 are closed by hand, which leaves task 0 to the rent. Level and cash
            // are there so that the rent can go through.
            Missions.LoadMissionDataToCurrentMissionOfId(6, firstTimeLoad: false);
            Missions.ModifyTaskValue(1, 10, isTaskCompleted: true);
            Missions.ModifyTaskValue(2, 5, isTaskCompleted: true);
            Profile.Level = 7;
            Wallet.Pay(new(Cash: 5000));
        });
        visit.Click("UiBattle");
        visit.Click(nameof(MissionBand));
        visit.Click("Rent Now");
        Do(visit, () => Hub.gunSelectScript.OnRentButtonPressed());
        visit.Press(Key.Escape);
        visit.WaitUntil(() => Hub.missionPopup.Object.ActiveInHierarchy);
    }

    /// The page says "Rounds left: 1" beside three stars. Even the doubled reward still belongs to that round.
    [Theory]
    [InlineData(2, false)]
    [InlineData(9, false)]
    [InlineData(15, false)]
    [InlineData(2, true)]
    public void The_experience_of_the_last_promised_round_earns_its_stars(int mission, bool isDoubled)
    {
        using var match = Play.Match(minutes: 5).InPeace();
        match.Do(() =>
        {
            Missions.LoadMissionDataToCurrentMissionOfId(mission, firstTimeLoad: true);
            var data = Missions.CurrentData;
            // Playing maxRound rounds leaves exactly one: maxRound + 1 - maxRound.
            for (int round = 0; round < data.threeStar.maxRound; round++) Missions.RoundPlayed();
            // Experience is left as the only thing missing. One point short, any gain completes
            // it; 330 short, the plain reward of the round is too little and only the doubled one
            // suffices.
            foreach (var (i, task) in data.missionTasks.Index())
                if (task.missionParam == MissionParamEnum.gainExp) Missions.ModifyTaskValue(i, task.value - (isDoubled ? 330 : 1), isTaskCompleted: false);
                else Missions.ModifyTaskValue(i, task.value, isTaskCompleted: true);
            Assert.Equal((1, 3), (Missions.RoundsLeft, Missions.PossibleStars));
        });
        match.Begin().Run(7);
        match.Do(() => MatchRun.Manager.RestartGame());
        match.Run(5);
        if (isDoubled)
        {
            Assert.False(match.Ask(() => Missions.IsCurrentMissionCompleted()));
            match.Do(() => Hub.scoreboardPanel.On2xBonusProcess());
        }
        // The last round is counted too, so the total is one above maxRound, and still there are
        // three stars.
        Assert.Equal((3, match.Ask(() => Missions.CurrentData.threeStar.maxRound + 1)),
            match.Ask(() => (Profile.CompletedMissions[mission], Missions.CurrentMissionInPlay!.totalRoundsPlayed)));
    }

    /// An upgrade that arrives may be what a mission still lacked.
    [Theory]
    [InlineData("", true)]
    [InlineData("UiWeapons", true)]
    [InlineData("UiCrates", false)]
    public void What_finishes_it_by_itself_is_celebrated_as_soon_as_nothing_else_lies_there(string page, bool isAtOnce)
    {
        using var visit = Visit.Menu();
        if (page != "") visit.Click(page);
        Do(visit, FinishMission);
        // Two seconds are enough for the popup where the page lets it through. Over the crates it
        // must still be missing by then and come only after Escape.
        visit.World.Run(2);
        Assert.Equal(isAtOnce, visit.Ask(() => Hub.missionPopup.Object.ActiveInHierarchy));
        if (!isAtOnce) visit.Press(Key.Escape);
        visit.WaitUntil(() => Hub.missionPopup.Object.ActiveInHierarchy);
    }

    [Fact]
    public void A_purchase_that_finishes_it_first_shows_what_was_bought()
    {
        using var visit = Visit.Menu();
        visit.Click("UiWeapons");
        Do(visit, () =>
        {
            // Both calls run with no frame between them, so the popup cannot slip in before the
            // panel opens. The weapons page alone would not hold it back, so the panel must.
            FinishMission();
            Hub.gunSelectScript.afterGunPurchasePanel.Open(0);
        });
        visit.World.Run(2);
        Assert.False(visit.Ask(() => Hub.missionPopup.Object.ActiveInHierarchy));
        visit.Press(Key.Escape);
        visit.WaitUntil(() => Hub.missionPopup.Object.ActiveInHierarchy);
    }

    static void Do(Visit visit, Action action)
    {
        // Leaves the world again even when an assertion inside the action throws.
        using var _ = visit.World.Enter();
        action();
    }

    /// <summary>
    /// Completes whichever mission is current by giving each task its own target value. Call it
    /// with the world entered, as through Do.
    /// </summary>
    static void FinishMission()
    {
        for (int i = 0; i < Missions.CurrentData.missionTasks.Count; i++)
            Missions.ModifyTaskValue(i, Missions.CurrentData.missionTasks[i].value, isTaskCompleted: true);
    }
}
