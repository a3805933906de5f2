/*
 * Plays matches and checks what the display shows, to the living and the dead, during a round and
 * after it. The tests bring about a situation inside Do or with scripted keys, let the world run
 * so that panels, texts and timers can follow, and read the result through Ask. Local functions at
 * the end of a test repeat its key presses or gather the values it compares. Where boxes must not
 * overlap, their edges are worked out from centre and size.
 */
namespace Ferrowind.Tests;

public sealed class MatchDisplayTests
{
    static InGamePlayUi Hud => InGamePlayUi.Instance;

    [Fact]
    public void Keys_act_only_through_what_shows()
    {
        using var match = Play.Match().Begin();
        match.Run(1);
        Assert.Equal((true, true), Acts());
        match.Do(() => Hud.EnableFullGamePlayControls(false)); // as on a ladder
        // Walking goes on while running stops, since only part of the controls is hidden. The
        // options further down stop both.
        Assert.Equal((true, false), Acts());
        match.Do(() => Hud.EnableFullGamePlayControls(true));
        match.Do(() => MainMenuManager.Instance.optionMenuPanel.Open());
        Assert.Equal((false, false), Acts());

        (bool Walks, bool Runs) Acts()
        {
            var input = match.World.Input;
            // A scripted key stays down until Up, so both are let go after reading and the world
            // runs once more. Otherwise the next call would start with keys that are still held.
            input.Script.Down(Key.W);
            input.Script.Down(Key.LeftShift);
            match.Run(0.2f);
            var acts = match.Ask(() => (input.Axis(Constants.CnVerticalInputString) > 0, input.Held("Fire2")));
            input.Script.Up(Key.W);
            input.Script.Up(Key.LeftShift);
            match.Run(0.2f);
            return acts;
        }
    }

    /// Whichever one comes to first.
    [Fact]
    public void A_gun_and_a_gift_beside_it_are_offered_apart_and_before_a_door()
    {
        using var match = Play.Match().InPeace().Begin();
        match.Run(1);
        match.Do(() =>
        {
            var gift = MainMenuManager.Instance.crateInteractionUi;
            gift.Offer([new() { crateGiftItem = CrateGiftItem.Xpbooster }], () => { });
            Hud.WeaponPickupCollision(true, "Maeve", 5, () => { }, false);
            var (gunBox, giftBox) = ((RectTransform)Hud.gunPickupMenu.Transform, (RectTransform)gift.Transform);
            // The lower edge of the gift's box has to be at or above the upper edge of the gun's
            // box, so both can be read.
            Assert.True(giftBox.Centre.Y - giftBox.Size.Y / 2 >= gunBox.Centre.Y + gunBox.Size.Y / 2);
            // The gift goes while the gun is still on offer. The button for the door has to stay
            // hidden until the last offer is withdrawn.
            gift.Withdraw();
            Assert.False(Hud.actionButton.Active);
            Hud.WeaponPickupCollision(false, null, 0, null, false);
            Assert.True(Hud.actionButton.Active);
        });
    }

    [Fact]
    public void The_tasks_of_the_mission_show_when_asked_for_and_each_life_begins_without_them()
    {
        using var match = Play.Match(minutes: 5).Begin();
        match.Run(1);
        // The list is hidden at first, so it is only found with hidden: true.
        var list = match.Ask(() => Hud.Object.GetBelow<TaskList>(hidden: true)!.Object);
        Assert.False(IsShown());
        // Each press of Tab turns the list on or off. The last one leaves it open, so that the new
        // life below has something to hide.
        foreach (bool shows in new[] { true, false, true })
        {
            match.World.Input.Script.Tap(Key.Tab);
            match.Run(0.4f);
            Assert.Equal(shows, IsShown());
        }
        Assert.Equal("MISSION 1 TASKS", match.Ask(() => list.Get<TaskList>()!.title.Value));
        // False and then true is what a death and the return do to the display.
        match.Do(() => Hud.EnableUIOnLocalPlayerDied(false));
        match.Do(() => Hud.EnableUIOnLocalPlayerDied(true));
        Assert.False(IsShown());

        bool IsShown() => match.Ask(() => list.ActiveInHierarchy);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_dead_read_what_friends_write_beside_what_they_buy(bool isMirrored)
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(7);
        match.Do(() =>
        {
            // Set before he dies, so that the screen of the dead is laid out for this hand from
            // the start.
            SettingScript.Kept.leftHandControls = isMirrored;
            for (int i = 0; i < 4; i++) Hud.chat.AddMessageToMessageLog("Maeve : that was a good round, and I want another one in Dark City");
            MatchRun.Me.playerHealth.TakeFullDamage();
        });
        match.Run(3);
        match.Do(() =>
        {
            var (lines, offer) = ((RectTransform)Hud.chat.lines.Transform, (RectTransform)Hud.World.Scenes.Find("Supplies")!.Transform);
            // The right edge of the chat has to be left of the left edge of the supplies, for
            // either hand.
            Assert.True(lines.Centre.X + lines.Size.X / 2 < offer.Centre.X - offer.Size.X / 2);
        });
    }

    /// Who throws his grenades while he waits for others wants to read both.
    [Fact]
    public void The_banner_of_a_task_covers_no_other_message()
    {
        using var match = Play.Match(minutes: 5).Begin();
        // The other messages are brought up first, so that the banner comes while all of them
        // stand on the screen.
        match.Do(() =>
        {
            Hud.WaitingForOtherEnable();
            Hud.GunRentTimeOverEnable(0);
            InGameEvents.Instance!.Announce("Revenge");
        });
        match.Run(1);
        match.Do(() =>
        {
            // Two thrown grenades end a task of the mission, and that brings the banner.
            for (int thrown = 0; thrown < 2; thrown++) MainMenuManager.Instance.OnNonLauncherWeaponFired(DataManager.Instance.grenadeId);
        });
        match.Run(0.5f);
        var (banner, message, loan, praise) = match.Ask(() => (Hud.Object.GetBelow<TaskBanner>()!.missionTaskComplition.Transform,
            Hud.waitingForOther.Transform, Hud.gunRenttimeOver.Transform, InGameEvents.Instance!.inGamePlayEventImage.Transform));
        Assert.True(banner.Object.ActiveInHierarchy);
        // From top to bottom the banner comes before the message and before the loan, and the loan
        // before the praise. Message and loan aren't compared with each other.
        Assert.True(Edge(banner, -1) >= Edge(message, 1));
        Assert.True(Edge(banner, -1) >= Edge(loan, 1) && Edge(loan, -1) >= Edge(praise, 1));

        // Side 1 gives the upper edge and -1 the lower one: a box at 300 with a height of 40 has
        // them at 320 and 280.
        static float Edge(Transform box, int side) => ((RectTransform)box).Centre.Y + side * ((RectTransform)box).Size.Y / 2;
    }

    [Fact]
    public void The_dead_wait_watch_and_come_back()
    {
        using var match = Play.Match(minutes: 5).Begin();
        match.Run(7);
        match.Do(() => MatchRun.Me.playerHealth.TakeFullDamage());
        match.Run(1);
        // One second after the death the panel is there, but its button can't be pressed yet. Two
        // seconds later Enter has to work.
        Assert.Equal((false, true, false), match.Ask(() =>
            (Hud.Object.ActiveInHierarchy, Hud.respawningUiPanel.Object.ActiveInHierarchy, Hud.respawningUiPanel.respawnButton.Interactable)));
        match.Run(2);
        match.World.Input.Script.Tap(Key.Enter);
        match.Run(2);
        Assert.Equal((true, false, true),
            match.Ask(() => (Hud.Object.ActiveInHierarchy, Hud.respawningUiPanel.Object.ActiveInHierarchy, MatchRun.Me.IsAlive())));
    }

    [Fact]
    public void Who_dies_after_the_round_reads_the_scoreboard_in_peace()
    {
        using var match = Play.Match(minutes: 5).Begin();
        match.Run(7);
        // The round ends first and he dies after it, so his death must not put the waiting panel
        // over the scoreboard.
        match.Do(() => GameModeManager.Instance!.EndRoundBeforeTimeCompletion());
        match.Do(() => MatchRun.Me.playerHealth.TakeFullDamage());
        match.Run(3);
        Assert.Equal((true, false), match.Ask(() =>
            (MainMenuManager.Instance.scoreboardPanel.Object.ActiveInHierarchy, Hud.respawningUiPanel.Object.ActiveInHierarchy)));
        match.Do(() => Wallet.Pay(new(Cash: 7000)));
        // A payment while the scoreboard is open has to reach the sum on it; the time lets the
        // shown number catch up.
        match.Run(1.5f);
        Assert.Equal($"{match.Ask(() => DataManager.Instance.Gamedata.Cash)}",
            match.Ask(() => MainMenuManager.Instance.scoreboardPanel.money.Object.GetBelow<Text>()!.Value));
        // His death after the end must not keep him out of the next round.
        match.RunUntil(() => MatchRun.Me.IsAlive() && Hud.Object.ActiveInHierarchy, 25);
    }

    [Fact]
    public void Nobody_reads_that_a_round_will_not_count_once_it_has()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(7);
        var options = match.Ask(() => MainMenuManager.Instance.optionMenuPanel);
        match.Do(() => options.Open());
        // Leaving during a round first asks with a warning. The end of the round makes that
        // warning untrue, so it has to close by itself.
        match.Do(() => options.OnExitButtonClicked());
        match.Run(0.2f);
        Assert.True(options.warningPopup.ActiveInHierarchy);
        match.Do(() => GameModeManager.Instance!.EndRoundBeforeTimeCompletion());
        match.Run(0.2f);
        Assert.False(options.warningPopup.ActiveInHierarchy);
    }

    [Fact]
    public void The_dead_see_at_once_who_has_left()
    {
        using var match = Play.Match(mode: GameMode.SurvivalMatch, minutes: 5).InPeace().Begin();
        match.Run(7);
        match.Do(() => MatchRun.Me.playerHealth.TakeFullDamage());
        match.Run(3);
        int before = Listed();
        // Destroying the object of a bot is how a player leaves here. The list had 8 entries and
        // has to be down to 7 a second later, without being opened again.
        match.Do(() => MatchRun.Manager.playerList.Values.First(player => player.IsAI).Object.Destroy());
        match.Run(1);
        Assert.Equal((8, 7), (before, Listed()));

        int Listed() => match.Ask(() => MainMenuManager.Instance.inGameRespawn.containerTransform.Count);
    }

    [Fact]
    public void Who_was_dead_at_the_end_sees_the_next_round_with_his_own_eyes()
    {
        using var match = Play.Match(minutes: 5).Begin();
        match.Run(7);
        match.Do(() => MatchRun.Me.playerHealth.TakeFullDamage());
        match.Run(5); // he watches others by then
        match.Do(() => GameModeManager.Instance!.EndRoundBeforeTimeCompletion());
        // The new round gives him his life back, and the camera has to leave the player he was
        // watching with it.
        match.RunUntil(() => MatchRun.Me.IsAlive(), 25);
        match.Run(0.2f);
        Assert.Equal(CameraMode.FPS, match.Ask(() => MatchRun.Manager.CameraMode));
    }

    [Fact]
    public void The_sign_for_crouching_follows_the_legs()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(1);
        // The first value is the sign for crouching and the second the one for standing up. Only
        // the one for what he can do next is active, so a crouching player sees the second.
        Assert.Equal((false, true), Press(Key.C));
        Assert.Equal((true, false), Press(Key.Space)); // stands up
        Assert.Equal((false, true), Press(Key.C));
        // He leaves the match crouching. In the next match he stands, so the sign must not be left
        // over from the last one.
        match.Do(() => Hud.OnDisconnectButton());
        match.RunUntil(() => MainMenuManager.Instance.Object.ActiveInHierarchy, 10);
        match.Do(() => MainMenuManager.Instance.OfflineCampaignButtonClickedNew(0));
        // The sign is read only once the new match has its player.
        match.RunUntil(() => GameManager.Instance?.LocalPlayer != null, 20);
        Assert.Equal((true, false), Signs());

        (bool Crouch, bool Stand) Press(Key key)
        {
            match.World.Input.Script.Tap(key);
            match.Run(1.5f); // a jump ends
            return Signs();
        }

        (bool, bool) Signs() => match.Ask(() => (Hud.crouchButton.Active, Hud.standbutton.Active));
    }

    [Fact]
    public void Left_handed_players_find_their_weapons_at_the_left()
    {
        using var match = Play.Match().Begin();
        var (guns, health) = Places();
        Assert.True(guns > health);
        Choose(true);
        // Mirrored on a width of 1280, a centre at 1100 comes to lie at 1280 - 1100 = 180.
        // Choosing the right hand again has to restore the first places exactly.
        Assert.Equal((1280 - guns, 1280 - health), Places());
        Choose(false);
        Assert.Equal((guns, health), Places());

        void Choose(bool left)
        {
            match.Do(() => DataManager.Instance.Gamedata.gameSettings.leftHandControls = left);
            match.Run(0.1f);
        }

        (float Guns, float Health) Places() => match.Ask(() =>
            (((RectTransform)Hud.gunStatus.Transform).Centre.X, ((RectTransform)Hud.healthFill.Parent!.Parent!.Parent!.Parent!).Centre.X));
    }

    [Fact]
    public void After_a_team_match_one_first_reads_what_one_has_done()
    {
        using var match = Play.Match(mode: GameMode.TeamdeathMatch, minutes: 5).InPeace().Begin();
        match.Run(7);
        match.Do(() =>
        {
            MatchRun.Me.gamePlayEventSync.NoOfRevenge++;
            // Entered by hand before the round ends, so that the screen has a number to show that
            // no chance kill explains. Deaths are left alone and have to read 0.
            MatchRun.Me.playerMissionProgress.NoOfKills = 12;
            GameModeManager.Instance!.EndRoundBeforeTimeCompletion();
        });
        match.Run(2);
        Assert.Equal((true, "KILL : 12", "DEATH : 0"), match.Ask(() =>
        {
            var result = MainMenuManager.Instance.scoreboardPanel;
            return (result.teamRewardScreen.ActiveInHierarchy, result.tameKetalaMaarya.Value, result.tameKetaliVarMarya.Value);
        }));
    }

    [Fact]
    public void The_button_of_the_shoulder_rocket_goes_when_none_is_left()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(7);
        match.Do(() =>
        {
            MatchRun.Me.gameethaydamagenailevanu = true;
            DataManager.Instance.Gamedata.UnlockedPlayerItems.Add(new() { itemId = (byte)DataManager.Instance.rocketDhariKheladiId, isEquipped = true });
            // Comes after the item is in the profile and equipped, since the display looks that up
            // here.
            Hud.CheckRocketLauncherActivated();
        });
        // The text counts down from the allowed number to 0, and the button still shows at 0. With
        // 2 allowed it reads 2, 1 and 0, and the button is gone after the third press.
        for (int shot = match.Ask(() => DataManager.Instance.totelRocketUsageCount); shot >= 0; shot--)
        {
            Assert.Equal((true, $"{shot}"), match.Ask(() => (Hud.rocketFireButton.Active, Hud.rocketCountText.Value)));
            match.World.Input.Script.Tap(Key.F);
            match.Run(0.2f);
        }
        Assert.False(match.Ask(() => Hud.rocketFireButton.Active));
    }

    [Fact]
    public void Med_kits_help_the_wounded_three_times_a_life()
    {
        using var match = Play.Match(minutes: 5).Begin();
        match.Run(7);
        // At full health a press must cost nothing, so all 5 kits are still there.
        Press();
        Assert.Equal(5, Owned());
        for (int use = 1; use <= 3; use++)
        {
            match.Do(() => MatchRun.Me.playerHealth.Health = 40);
            Press();
            Assert.Equal(5 - use, Owned());
            // A kit lifts 40 to about 70. The range leaves room for what happens to his health
            // while the world runs.
            Assert.InRange(match.Ask(() => MatchRun.Me.playerHealth.Health), 69, 75);
        }
        // Two kits are left in stock, 5 - 3, but the limit of this life is reached, so the button
        // goes.
        Assert.False(match.Ask(() => Hud.addHealthButton.Active));

        int Owned() => match.Ask(() => DataManager.Instance.Gamedata.MedKit);

        void Press()
        {
            match.World.Input.Script.Tap(Key.H);
            match.Run(0.2f);
        }
    }

    [Fact]
    public void The_med_kit_rests_as_long_as_a_press_would_do_nothing()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(7);
        Assert.False(IsOffered());
        // Just below 75, the health from which a kit is of no use, so it has to be offered. From
        // 75 on it has to rest again.
        match.Do(() => MatchRun.Me.playerHealth.SetHealth(74.5f));
        match.Run(0.05f);
        Assert.True(IsOffered());
        match.RunUntil(() => MatchRun.Me.playerHealth.Health >= 75, limit: 20); // it comes back by itself
        match.Run(0.05f);
        Assert.False(IsOffered());
        // The same small wound once more, but now a kit heals it instead of time.
        match.Do(() => MatchRun.Me.playerHealth.SetHealth(74.5f));
        match.World.Input.Script.Tap(Key.H);
        match.Run(0.2f);
        Assert.False(IsOffered());

        // By more than a shade: the name of its key shows, or doesn't
        bool IsOffered() => match.Ask(() => Utility.GetChildOfName(Hud.addHealthButton.Transform, "Key")!.ActiveInHierarchy);
    }

    [Fact]
    public void The_arrow_of_a_player_goes_when_he_leaves()
    {
        using var match = Play.Match().InPeace().Begin();
        match.Run(1);
        // Kept before its player goes, because afterwards it couldn't be found to ask whether it
        // is destroyed.
        var arrow = match.Ask(() => match.World.Scenes.First<PlayerIndicatorArrow>()!);
        match.Do(() => arrow.player.Object.Destroy());
        match.Run(0.1f);
        Assert.True(arrow.IsDestroyed);
    }

    [Fact]
    public void The_clock_of_a_round_starts_below_its_time_and_ends_it_once()
    {
        using var match = Play.Match().Begin();
        match.Run(1); // its own clock has begun
        int ends = 0;
        // After 0.1 seconds 31.9 are left and the clock shows whole seconds, 31. After 2.1 seconds
        // 29.9 are left and it has changed its colour. After 33.1 seconds the time is over, and
        // the action must have run once although the world ran on.
        match.Do(() => Hud.StartRoundTimeCountDown(32, () => ends++));
        match.Run(0.1f);
        Assert.Equal("00:31", match.Ask(() => Hud.dMRoundCountDowntext.Value));
        match.Run(2);
        Assert.NotEqual(Colour.White, match.Ask(() => Hud.dMRoundCountDowntext.Colour));
        match.Run(31);
        Assert.Equal((1, TimeSpan.Zero), (ends, match.Ask(() => Hud.remainingTime)));
    }

    /// However long that picture took.
    [Fact]
    public void A_hit_reddens_the_next_picture_and_soon_lets_one_see_again()
    {
        // A long step, so that an effect which fades by the length of a picture would be half gone
        // before anyone sees it.
        const float Frame = 0.1f;
        using var match = Play.Match().InPeace().Begin();
        // A player can't be hurt at the very beginning, and a hit before that would leave no red.
        match.RunUntil(() => MatchRun.Me.damageHandler.takeDamage, limit: 20);
        // The second hit shows that the effect starts anew after it has faded.
        for (int hit = 0; hit < 2; hit++)
        {
            // The hit falls in the middle of the coming step and not between two steps, so the
            // picture drawn at its end is the first that can show it.
            match.Do(() => match.World.Routines.After(Frame / 2, () => MatchRun.Me.damageHandler.Damage(new() { damage = 60 }, dontCheckCanFire: true)));
            match.World.Step(Frame);
            Assert.InRange(Red(), 0.4f, 0.5f);
            // Five more steps of 0.1, after which the red has to be nearly gone.
            match.World.Run(0.5f, Frame);
            Assert.True(Red() < 0.1f);
        }

        float Red() => match.Ask(() => Hud.bloodSplatEffect.bloodSplatImage.Colour.A);
    }

    /// The picture turns later than the player.
    [Fact]
    public void From_above_the_arrow_of_a_hit_points_at_the_attacker()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.RunUntil(() => MatchRun.Me.damageHandler.takeDamage, limit: 20);
        match.Do(new TopViewCameraModeCommand().Execute);
        match.Run(1);
        // Taken before the hit, because the test expects the hit to use the first of the idle
        // arrows.
        var arrow = match.Ask(() => MatchRun.Me.playerUiManager!.damageHud.inActiveDirections[0]);
        // Turns him shortly before the hit, so that an arrow reckoned from an outdated direction
        // would point the wrong way.
        match.World.Input.Script.Look(900, 0);
        match.Run(0.1f);
        var attacker = match.Ask(() => MatchRun.Manager.playerList.Values.First(player => player.IsAI).Transform);
        match.Do(() => MatchRun.Me.damageHandler.Damage(new() { damage = 60, originalSource = attacker }, dontCheckCanFire: true));
        match.World.Step(0.1f);
        match.Do(() =>
        {
            var above = CameraManager.Instance!.playerCamera2D!.camera2D;
            // The way from him to the attacker as it appears on the screen, which is what the
            // arrow has to match.
            var way = above.ToScreen(attacker.Position) - above.ToScreen(MatchRun.Me.Transform.Position);
            // Atan2 with X first counts from the Y axis: a way of (0, 1) gives 0 degrees and (1,
            // 0) gives 90. The arrow turns the other way round, so the angle is taken from its
            // offset.
            float angle = MatchRun.Me.playerUiManager!.damageHud.damageArrowOffset - float.RadiansToDegrees(MathF.Atan2(way.X, way.Y));
            // Compared by the shortest turn, since 359 and 1 are only 2 degrees apart. One degree
            // of difference is allowed.
            Assert.Equal(0, Utility.ShortestTurn(angle, arrow.LocalAngles.Z), 1f);
        });
    }
}
