/*
 * Tests the menu as a whole: choosing and playing a match, going back by Escape, settings, money,
 * level rewards, popups and ranks. Each test opens a Visit, either in the menu or straight in an
 * arena, clicks parts by name and lets World.Run pass the time that panels and counters need. Work
 * on the game's own objects mostly goes through World.Ask. Part, Value and Step reach into one row
 * of the settings, where the same names occur in several rows.
 */
namespace Ferrowind.Tests;

public sealed class MenuTests : IDisposable
{
    /// <summary>
    /// Needed just where a second visit must find what the first has saved.
    /// </summary>
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    [Fact]
    public void One_chooses_plays_and_comes_back_again_and_again()
    {
        using var visit = Visit.Menu();
        for (int round = 0; round < 3; round++)
        {
            visit.Click("UiBattle");
            visit.World.Run(1);
            // Arena and mode are chosen in the first round alone. The later rounds play without
            // choosing, so they show that both choices have been kept.
            if (round == 0) visit.Click(Visit.Arena);
            if (round == 0) visit.Click("HardcoreMode");
            visit.Click("UiPlayOffline");
            visit.WaitUntil(() => visit.World.Scenes.ActiveName == Visit.Arena && Visit.IsClear());
            Assert.Equal(GameMode.HardcoreMode, visit.World.Ask(() => GameModeManager.Instance!.GameMode));
            Assert.Equal((false, false, false), (visit.Sees("MainMenu"), visit.Sees("TopBar"), visit.World.Input.CursorFree));

            visit.LeaveMatch();
            Assert.Equal((Constants.MainMenuSceneName, true), (visit.World.Scenes.ActiveName, visit.Sees("TopBar")));
            // The dashboard names the arena and mode for the next match, which must still be those
            // just played.
            Assert.Equal("Afghanistan  ·  Hardcore", visit.Reads("Plan"));
        }
    }

    /// Earlier copies of the game have kept its place in the list, too.
    [Theory]
    [InlineData("SurvivalMatch", 3, "SurvivalMatch")]
    [InlineData("DeathMatch", 2, "DeathMatch")]
    [InlineData("FlagMode", 1, "TeamdeathMatch")]
    [InlineData(null, null, "TeamdeathMatch")]
    public void The_mode_that_was_played_last_is_chosen_by_its_name(string? kept, int? place, string mode)
    {
        using var visit = Visit.Menu();
        visit.Ask(() =>
        {
            // Null leaves a key unset. Both keys are written before the panel opens, and the name
            // must win: FlagMode at place 1 gives TeamdeathMatch, as does having no entry at all.
            if (kept != null) visit.World.Preferences.Set("modeName", kept);
            if (place != null) visit.World.Preferences.Set("mode", place.Value);
            return 0;
        });
        visit.Click("UiBattle");
        // The last child of a tile is the mark of the chosen one. Comparing the whole list also
        // fails when two tiles are marked.
        Assert.Equal([mode], visit.Ask(() => visit.Hub.screens.Object.GetBelow<SelectGameMode>()!.offlineMode
            .Where(tile => tile.Transform[tile.Transform.Count - 1].Object.Active).Select(tile => tile.Object.Name).ToArray()));
        visit.Click("UiPlayOffline");
        Assert.Equal(mode, visit.Ask(() => $"{GameModeManager.Instance!.GameMode}"));
    }

    [Fact]
    public void Escape_leads_back_from_everywhere_and_at_last_asks_whether_to_quit()
    {
        using var visit = Visit.Menu();
        visit.Click("UiBattle");
        visit.Click("UiSettings");
        // Settings were opened above the choice of mode, so Escape must uncover that and not jump
        // to the main menu.
        visit.Press(Key.Escape);
        Assert.Equal((false, true), (visit.Sees(nameof(SettingScript)), visit.Sees(nameof(SelectGameMode))));
        visit.Press(Key.Escape);
        Assert.Equal((false, true), (visit.Sees(nameof(SelectGameMode)), visit.Sees("MainMenu")));
        visit.Press(Key.Escape);
        Assert.True(visit.Sees(nameof(ExitPanelPopup)));
        // A second Escape takes the question back and doesn't quit.
        visit.Press(Key.Escape);
        Assert.False(visit.Sees(nameof(ExitPanelPopup)));
        visit.Click("UiExit");
        visit.Click("UiYes");
        visit.World.Run(1);
        Assert.True(visit.World.Device.IsQuitting);
    }

    [Fact]
    public void Settings_act_at_once_and_last()
    {
        using (var visit = Visit.Menu(folder.Path))
        {
            visit.Click("UiSettings");
            Assert.Equal((" 4/10", " 8/10"), (Value(visit, "UiSensitivity"), Value(visit, "UiMusic")));
            // Three steps up from 8 would make 11, but the level stops at 10.
            for (int i = 0; i < 3; i++) Step(visit, "UiMusic", "More");
            Step(visit, "UiSensitivity", "Less");
            Assert.Equal((" 3/10", " 10/10"), (Value(visit, "UiSensitivity"), Value(visit, "UiMusic")));
            Assert.Equal(10, visit.Profile.gameSettings.musicVolume);
            visit.World.Input.Script.Click(Part(visit, "UiSound", "Switch"));
            visit.World.Run(0.5f);
            Assert.False(visit.Profile.gameSettings.sfxOn);
        } // the window closes over the open panel
        // Starts from the same folder, so the values can only come from what the first visit
        // saved, though its panel was never closed.
        using var later = Visit.Menu(folder.Path);
        var kept = later.Profile.gameSettings;
        Assert.Equal((3, 10, false), (kept.mouseSensitivity, kept.musicVolume, kept.sfxOn));
    }

    [Fact]
    public void A_click_on_a_level_takes_the_nearest_step()
    {
        using var visit = Visit.Menu();
        visit.Click("UiSettings");
        var level = visit.World.Ask(() => (RectTransform)Part(visit, "UiSensitivity", "Slider").Transform);
        // The pointer stands at 0.5 + 0.135 = 0.635 of the width, between the sixth and seventh
        // step and nearer to the sixth.
        visit.World.Input.Script.Point(level.Centre.X + level.Size.X * 0.135f, level.Centre.Y);
        visit.Press(Key.MouseLeft);
        Assert.Equal((" 6/10", 6), (Value(visit, "UiSensitivity"), visit.Profile.gameSettings.mouseSensitivity));
    }

    [Fact]
    public void Money_runs_to_its_new_value()
    {
        using var visit = Visit.Menu();
        visit.World.Run(1);
        visit.World.Ask(() => DataManager.Instance.Gamedata.Cash = 500);
        visit.World.Run(0.5f);
        // Halfway through, the number should be near 250. The range is wide because frames don't
        // fall on exact times.
        Assert.InRange(int.Parse(visit.Reads("Cash")), 150, 350);
        // The new sum arrives while the number is still running, which must then go on to 800 and
        // not stop at 500.
        visit.World.Ask(() => DataManager.Instance.Gamedata.Cash = 800);
        visit.World.Run(1.1f);
        Assert.Equal("800", visit.Reads("Cash"));
    }

    [Fact]
    public void Who_watches_a_card_to_its_end_gets_what_was_promised()
    {
        using var visit = Visit.Menu();
        visit.Click("UiFreeCash");
        visit.Click("UiWatch");
        visit.Press(Key.Escape); // a card can only be left by its cross
        // Nothing is paid before the card has run to its end, so the balance is still 0 here.
        Assert.Equal(0, visit.Profile.Cash);
        visit.WaitUntil(() => visit.Sees(nameof(WatchVideoRewardsPopup)));
        Assert.Equal(visit.World.Ask(() => DataManager.Instance).watchVideoCash, visit.Profile.Cash);
    }

    [Fact]
    public void What_a_match_has_brought_is_counted_in_the_menu()
    {
        using var visit = Visit.Menu();
        visit.Click("UiBattle");
        visit.Click(Visit.Arena);
        visit.Click("UiPlayOffline");
        visit.WaitUntil(() => visit.World.Scenes.ActiveName == Visit.Arena && Visit.IsClear());
        visit.World.Ask(() => DataManager.Instance.Gamedata.Cash = 300);
        visit.LeaveMatch();
        // Straight after the return the number may have begun to run but must not have jumped to
        // 300. The rest is given 1.5 seconds.
        Assert.InRange(int.Parse(visit.Reads("Cash")), 0, 150);
        visit.World.Run(1.5f);
        Assert.Equal("300", visit.Reads("Cash"));
    }

    [Fact]
    public void A_new_level_is_celebrated_and_paid_once_and_can_be_doubled()
    {
        using var visit = Visit.Menu();
        var (kept, popup) = (visit.World.Preferences, visit.Hub.levelUpgradePopup);
        // Two levels at once, from 3 to 5, so the rewards stored under 3 and 4 are due together.
        kept.Set("OldLevel", 3);
        kept.Set("NewLevel", 5);
        visit.Click("UiBattle");
        visit.Press(Key.Escape);
        // Coming back to the menu has the level checked, and this call checks it again; the reward
        // must still be paid once.
        visit.World.Ask(() => { visit.Hub.mainMenuHeading.CheckLevelUpgrader(); return true; }); // twice is once
        visit.WaitUntil(() => popup.Object.ActiveInHierarchy);
        int due = visit.World.Ask(() => (int)(LevelDataHolder.Instance.GetLevelRewards(3).cash + LevelDataHolder.Instance.GetLevelRewards(4).cash));
        // The popup opens before any money has been paid. After three seconds both its number and
        // the balance have reached the full sum.
        Assert.Equal((" 5", "0", 0), (popup.newLevelText.Value, popup.caseValueText.Value, visit.Profile.Cash));
        visit.World.Run(3);
        Assert.Equal(($"{due}", due), (popup.caseValueText.Value, visit.Profile.Cash));
        visit.Click("UiDouble");
        // Long enough for the card to run to its end and for the sum to count up again.
        visit.World.Run(7);
        Assert.Equal((2 * due, $"{2 * due}"), (visit.Profile.Cash, popup.caseValueText.Value));
        visit.Click("UiContinue");
        // Continue must not pay again. No claim stays open, and OldLevel has caught up with 5, so
        // the same levels aren't due a second time.
        Assert.Equal((2 * due, 0, 5), (visit.Profile.Cash, visit.Profile.Pending2XClaimData.pending2XClaims.Count, kept.GetInt("OldLevel")));
    }

    [Fact]
    public void In_the_training_a_new_level_is_doubled_without_a_card()
    {
        using var visit = Visit.Menu();
        var popup = visit.Hub.levelUpgradePopup;
        visit.World.Ask(() =>
        {
            // The pass is opened and the sum set before the popup appears, which then hides its
            // close button and leaves doubling as the way on.
            TutorialPass.Open();
            popup.totalCash = 100;
            return popup.Object.Active = true;
        });
        Assert.False(popup.closeButton.Object.Active);
        visit.World.Run(0.5f);
        visit.Click("UiDouble");
        Assert.Equal(200, visit.Profile.Cash);
        visit.World.Run(1);
        // A second later the popup has closed by itself, the button is back for other occasions,
        // and the 200 haven't been paid twice.
        Assert.Equal((false, true, 200), (popup.Object.Active, popup.closeButton.Object.Active, visit.Profile.Cash));
    }

    [Fact]
    public void Popups_wait_for_each_other()
    {
        using var visit = Visit.Menu();
        var queue = visit.Hub.popupSequencers;
        var (first, second) = visit.World.Ask(() => (new SceneObject("First") { Active = false }, new SceneObject("Second") { Active = false }));
        // The lower number goes first: 2 opens before 7, although "later" stands ahead of it in
        // the list below.
        queue.Sequences = [new("later", 7, second), new("sooner", 2, first)];
        // A name without a sequence must not hold up the others, and it stays in the list to the
        // end.
        queue.popups = ["unknown", "later", "sooner"];
        Open();
        Assert.Equal((true, false), (first.Active, second.Active));
        // While the first popup is open, another call opens nothing. The second has to wait until
        // the first is inactive.
        Open();
        Assert.False(second.Active);
        first.Active = false;
        Open();
        Assert.True(second.Active);
        Assert.Equal(["unknown"], queue.popups);

        void Open()
        {
            visit.World.Ask(() => { queue.OpenPopupInSequence(); return true; });
            visit.World.Run(0.6f);
        }
    }

    [Fact]
    public void Visits_leave_nothing_behind()
    {
        using var visit = Visit.Menu();
        // The first five rounds create whatever is made once and then kept. After that, 30 more
        // rounds must not add a single component.
        Look(5);
        int before = Things();
        Look(30);
        Assert.Equal(before, Things());

        // Hidden ones count too, since a panel that was left behind would most likely be inactive.
        int Things() => visit.World.Ask(() => visit.World.Scenes.Find("Ferrowind")!.GetAllBelow<Component>(hidden: true).Length);

        void Look(int times)
        {
            for (int i = 0; i < times; i++)
            {
                foreach (string panel in new[] { "UiBattle", "UiSettings", "UiExit", "UiDoubleRewards" })
                {
                    visit.Click(panel);
                    visit.Press(Key.Escape);
                }
                // These panels are opened directly, as clicks alone don't bring them up at any
                // time.
                Open(() => visit.Hub.watchVideoRewardsPopup.OpenGoldRewardPopup(null, 1, receivedTitle: true));
                Open(() => visit.Hub.rewardPopup.OpenDailyBonusPopup("CLOSE", Constants.Gold, null, "Collect"));
                Open(() => visit.Hub.levelUpgradePopup.Object.Active = true);
                // Emptied so that claims don't pile up from round to round.
                visit.Profile.Pending2XClaimData.pending2XClaims.Clear();
            }
        }

        void Open(Action panel)
        {
            using (visit.World.Enter()) panel();
            visit.World.Run(0.5f);
            visit.Press(Key.Escape);
        }
    }

    [Fact]
    public void Who_is_thrown_out_of_a_match_comes_to_the_dashboard_and_who_leaves_to_where_he_began()
    {
        using var visit = new Visit(world => world.Scenes.Load(Visit.Arena));
        visit.World.Run(1);
        // True stands for being thrown out and leads to the dashboard, false leads to the choice
        // of mode. The second round starts from the menu that the first one reached.
        foreach (bool isNetworkIssue in new[] { true, false })
        {
            // The values are set to something unusual, so the check below shows that leaving puts
            // the medkits back to their maximum and the rounds to 0.
            visit.World.Ask(() =>
            {
                (visit.Hub.isFromMission, visit.Hub.medkit.UsageLimits, visit.Hub.teamRoundPlayed) = (true, 99, 2);
                visit.Hub.Trahimam(isNetworkIssue);
                return true;
            });
            visit.World.Run(2);
            Assert.Equal((isNetworkIssue, !isNetworkIssue, true), (visit.Sees("MainMenu"), visit.Sees(nameof(SelectGameMode)), visit.Sees("TopBar")));
            Assert.Equal((UpdateChecker.MaxMedKit, 0), (visit.Hub.medkit.UsageLimits, visit.Hub.teamRoundPlayed));
        }
    }

    [Fact]
    public void The_new_rank_is_counted_out_and_the_panel_closes_by_itself()
    {
        using var visit = Visit.Menu();
        int closed = 0;
        visit.World.Ask(() =>
        {
            DataManager.Instance.currentGlobalRank = 120;
            // The action must be in place before the panel opens. Counting its calls shows that it
            // runs once and not several times.
            visit.Hub.globalRank.postRankPanelAction = () => closed++;
            visit.Hub.globalRank.EnableInUi();
            return true;
        });
        visit.World.Run(1.1f);
        Assert.Equal(("120", true), (visit.Hub.globalRank.rankText.Value, visit.Hub.globalRank.downArrows.Object.Active));
        // Nothing is pressed here, so the panel has to close by its own timing. The rank shown is
        // then kept as LastGlobalRank.
        visit.WaitUntil(() => closed > 0 && Visit.IsClear());
        Assert.Equal((false, 120, 1), (visit.Sees(nameof(GlobalRank)), visit.World.Ask(() => DataManager.Instance.LastGlobalRank), closed));
    }

    /// <summary>
    /// The result is the number of a gun, or -1 when none is left, as at level 99. The two extreme
    /// values make sure that reckoning with the level doesn't overflow: the lowest gives gun 1,
    /// just as level 2 does.
    /// </summary>
    [Theory]
    [InlineData(2, 1)]
    [InlineData(5, 26)]
    [InlineData(99, -1)]
    [InlineData(int.MaxValue, -1)]
    [InlineData(int.MinValue, 1)]
    public void The_next_gun_to_buy_is_a_plain_one_that_one_has_not(int level, int gun)
    {
        using var visit = Visit.Menu();
        Assert.Equal(gun, visit.World.Ask(() => MainMenuRecommendItem.SetRecommendedItem(level, null, repeat: true)));
    }

    [Fact]
    public void Who_begins_in_a_match_finds_the_menu_behind_it()
    {
        // Loads the arena without any choice in the menu, so the mode has to be the default one.
        using var visit = new Visit(world => world.Scenes.Load(Visit.Arena));
        visit.World.Run(1);
        Assert.Equal((false, false, GameMode.TeamdeathMatch),
            (visit.Sees("MainMenu"), visit.World.Input.CursorFree, visit.World.Ask(() => GameModeManager.Instance!.GameMode)));
        // Changed during the match, to show that the hidden menu picks up the new balance when it
        // appears.
        visit.World.Ask(() => DataManager.Instance.Gamedata.Cash = 5);
        visit.LeaveMatch();
        Assert.Equal("5", visit.Reads("Cash"));
    }

    /// <summary>
    /// Looks for the row first and then for the part below it, because names such as "Value" and
    /// "More" aren't unique. A missing row or part makes the test fail with an exception.
    /// </summary>
    static SceneObject Part(Visit visit, string row, string name) =>
        visit.World.Ask(() => visit.World.Scenes.Find(row)!.GetAllBelow<RectTransform>().First(part => part.Object.Name == name).Object);

    static string Value(Visit visit, string row) => Part(visit, row, "Value").Get<Text>()!.Value;

    /// <summary>
    /// Leaves 0.3 seconds after the click, so that the next step or reading finds the new value.
    /// </summary>
    static void Step(Visit visit, string row, string button)
    {
        visit.World.Input.Script.Click(Part(visit, row, button));
        visit.World.Run(0.3f);
    }
}
