/*
 * Compares what a player sees and has in one life with what he has after a death or in the next
 * round. The tests use things up or stop in the middle of an action, come back through Return or
 * PlayNextRound, and look again. For the whole display, Shown writes the visible elements down as
 * lines of text, so that two lives can be compared at once and a difference names its element.
 */
namespace Ferrowind.Tests;

/// What the first life had, all later lives and rounds have, too.
public sealed class LaterLivesTests
{
    /// <summary>
    /// A stock that the few uses of a test can't empty, so a button that stays away means a limit
    /// that wasn't reset.
    /// </summary>
    const int Plenty = 100, RocketLauncher = 15;

    /// The clock runs, missions go on, and blood comes with the first wound.
    static readonly string[] changing = ["dMRoundCountDowntext", "tMRoundCountDowntext", "teamCardStore", "Blood", nameof(TaskList)];

    static InGamePlayUi Hud => InGamePlayUi.Instance;
    static GameData Profile => DataManager.Instance.Gamedata;
    static WeaponCommonProperties Gun => MatchRun.Me.weaponManager.currentWeapon!;

    [Theory]
    [InlineData(GameMode.DeathMatch)]
    [InlineData(GameMode.TeamdeathMatch)]
    [InlineData(GameMode.HardcoreMode)]
    [InlineData(GameMode.SurvivalMatch)]
    public void The_display_is_the_same_in_every_life_and_round(GameMode mode)
    {
        using var match = Play.Match(mode: mode, minutes: 5).InPeace();
        // Stocked before the match begins, so that the first life starts with the same plenty as
        // the later ones.
        match.Do(() =>
        {
            Profile.MedKit = Plenty;
            foreach (var kind in MainMenuManager.Instance.Supplies.Explosives) Profile.ammoCount.AddOrUpdate(kind.Id, Plenty);
            MainMenuManager.Instance.ResetUsageLimits();
        });
        match.Begin();
        match.Run(8);
        Press(match, Key.V, 3); // third person
        var first = match.Ask(Shown);
        // In survival the dead are out until the round ends, so there only the next round can be
        // compared.
        if (mode != GameMode.SurvivalMatch)
        {
            UseEverything(match);
            Return(match, isNewRound: false);
            Assert.Equal(first, match.Ask(Shown));
        }
        UseEverything(match);
        // Now the others die as well, so the next round has to bring everyone back. The copy keeps
        // the loop apart from changes to the list.
        match.Do(() =>
        {
            foreach (var player in MatchRun.Manager.playerList.Values.ToArray()) player.playerHealth.TakeFullDamage();
        });
        PlayNextRound(match);
        Assert.Equal(first, match.Ask(Shown));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_dial_begins_with_a_full_clip(bool isNewRound)
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(8);
        match.World.Input.Script.Down(Key.MouseLeft);
        match.Run(0.5f);
        match.World.Input.Script.Up(Key.MouseLeft);
        match.Run(0.2f);
        int spent = match.Ask(() => Gun.ClipSize - Gun.CurrentAmmo);
        Assert.True(spent > 0);
        // An empty clip is a turn of 40 degrees: with 6 of 30 rounds spent the dial stands at 40 *
        // 6 / 30 = 8, and with a full clip at 0.
        Assert.Equal(match.Ask(() => 40f * spent / Gun.ClipSize), Dial(), 0.01);
        Return(match, isNewRound);
        Assert.Equal(0, Dial());

        float Dial() => match.Ask(() => MatchRun.Me.playerUiManager!.gunClipIndicator.transformsToRotate[0].LocalAngles.Z);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_gun_that_cannot_aim_has_no_button_for_it(bool isNewRound)
    {
        using var match = Play.Match(minutes: 5).InPeace();
        // Chosen before Begin, so that he enters the match with this gun in his hands.
        match.Do(() => Profile.equipedPrimaryGunId = RocketLauncher);
        match.Begin();
        match.Run(8);
        Assert.Equal((false, false), Buttons());
        Return(match, isNewRound);
        Assert.Equal((false, false), Buttons());

        (bool Aim, bool Reload) Buttons() => match.Ask(() => (Hud.aimButton.Active, Hud.reloadButton.Active));
    }

    [Fact]
    public void A_grenade_that_leaves_the_hand_when_the_round_is_over_is_not_missing_in_the_next()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(8);
        match.Do(() => Profile.ammoCount.AddOrUpdate(MainMenuManager.Instance.fragGrenade.Id, Plenty));
        // A tenth of a second is too short for the throw to end, so the round is over before the
        // grenade has left the hand.
        Press(match, Key.G, 0.1f);
        PlayNextRound(match);
        // The throw costs one of the stock, 100 - 1 = 99, but what he may still throw has to be
        // back at its maximum.
        Assert.Equal((Plenty - 1, UpdateChecker.MaxGrenade), match.Ask(() => (MainMenuManager.Instance.fragGrenade.Owned, MainMenuManager.Instance.fragGrenade.Left)));
    }

    [Fact]
    public void Who_aims_as_the_round_ends_begins_the_next_with_a_view_as_wide_as_ever()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(8);
        float usual = View();
        match.World.Input.Script.Down(Key.MouseRight);
        match.Run(1);
        // Makes sure that he really aims; otherwise the comparison at the end would prove nothing.
        Assert.True(View() < usual - 10);
        match.Do(() => GameModeManager.Instance!.EndRoundBeforeTimeCompletion());
        match.Run(3);
        // The button is let go only when the round is over, so the view has to recover although no
        // release came during play.
        match.World.Input.Script.Up(Key.MouseRight);
        match.RunUntil(() => Hud.Object.ActiveInHierarchy, 25);
        Assert.Equal(usual, View(), 0.5f);

        float View() => match.Ask(() => MatchRun.Me.fpsCamera!.playerCamera.FieldOfView);
    }

    [Fact]
    public void No_time_of_the_last_round_shows_before_the_next_one_runs()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(8);
        Assert.True(ShowsTime());
        match.Do(() => GameModeManager.Instance!.EndRoundBeforeTimeCompletion());
        match.Run(3);
        match.RunUntil(() => Hud.Object.ActiveInHierarchy, 25);
        // Read at the very step in which the display is back, since a second later the new clock
        // is running and would hide the mistake.
        Assert.False(ShowsTime());
        match.Run(1);
        Assert.True(ShowsTime());

        bool ShowsTime() => match.Ask(() => Hud.dMRoundCountDowntext.Object.ActiveInHierarchy);
    }

    [Fact]
    public void Who_died_with_his_second_gun_finds_it_marked_in_the_next_round()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(8);
        Press(match, Key.Digit2, 4);
        match.Do(() => MatchRun.Me.playerHealth.TakeFullDamage());
        PlayNextRound(match);
        int marked = match.Ask(() => Array.FindIndex(Hud.gunSelectedImg, mark => mark.Object.Active));
        // The gun in his hands decides which mark is right, 1 for the second gun and 0 for any
        // other. If no mark is active FindIndex gives -1, which fails in both cases.
        Assert.Equal(match.Ask(() => Gun.weaponId == Profile.equipedSecondaryGunId ? 1 : 0), marked);
    }

    [Fact]
    public void A_death_that_nobody_caused_names_no_killer_of_an_earlier_life()
    {
        using var match = Play.Match(minutes: 5).InPeace().Begin();
        match.Run(8);
        // The order matters: the manager is no player and names nobody, then a bot is named, and
        // the third death shows whether that name was left behind. The accident goes the same way
        // without any source.
        Assert.False(IsKillerNamedAfterDeathBy(() => MatchRun.Manager.Object));
        Assert.True(IsKillerNamedAfterDeathBy(() => MatchRun.Manager.playerList.Values.First(player => player.IsAI).Object));
        Assert.False(IsKillerNamedAfterDeathBy(() => MatchRun.Manager.Object));
        match.Do(() => MatchRun.Me.playerHealth.TakeAccident());
        match.Run(3);
        Assert.False(match.Ask(() => MainMenuManager.Instance.inGameRespawn.killerCard.ActiveInHierarchy));

        bool IsKillerNamedAfterDeathBy(Func<SceneObject> source)
        {
            match.Do(() => MatchRun.Me.Damage(new() { damage = 9000, originalSource = source().Transform }, dontCheckCanfire: true));
            match.Run(3);
            bool isNamed = match.Ask(() => MainMenuManager.Instance.inGameRespawn.killerCard.ActiveInHierarchy);
            // Enter brings him back, and the eight seconds let the next call find him alive and
            // open to damage.
            Press(match, Key.Enter, 8);
            return isNamed;
        }
    }

    [Fact]
    public void Who_is_out_for_the_round_has_no_time_to_wait_in_the_shop()
    {
        using var match = Play.Match(mode: GameMode.SurvivalMatch, minutes: 5).InPeace().Begin();
        match.Run(8);
        match.Do(() => MatchRun.Me.playerHealth.TakeFullDamage());
        match.Run(3);
        match.Do(() => MainMenuManager.Instance.inGameRespawn.OnInAppPurchaseButtonPressed());
        match.Run(0.5f);
        var edge = match.Ask(() => MainMenuManager.Instance.inAppPurchaseUiPanel.betweenLives.Object);
        // The box itself has to show, while null means that no text "Respawn in" was found in it.
        Assert.Equal((true, null), match.Ask(() => (edge.ActiveInHierarchy, edge.GetAllBelow<Text>().FirstOrDefault(text => text.Value == "Respawn in"))));
    }

    static void UseEverything(MatchRun match)
    {
        Press(match, Key.G, 1);
        // Three med kits are all that one life allows, so the button is gone afterwards and has to
        // come back with the next life.
        for (int use = 0; use < 3; use++)
        {
            // A healthy player's press uses nothing, so he is wounded before each kit.
            match.Do(() => MatchRun.Me.playerHealth.Health = 30);
            Press(match, Key.H, 0.2f);
        }
        Press(match, Key.C, 0.5f);
        Press(match, Key.T, 0.5f); // the other explosives
        match.Do(() => Hud.OnKnifeArrowBtnClick(0)); // and the other blade
    }

    /// Dies, and lives again in this round or in the next one.
    static void Return(MatchRun match, bool isNewRound)
    {
        // Even before a new round he dies first, so both ways start from a dead player.
        match.Do(() => MatchRun.Me.playerHealth.TakeFullDamage());
        match.Run(3);
        if (isNewRound) PlayNextRound(match);
        else Press(match, Key.Enter, 8);
    }

    /// <summary>
    /// Ends the round early and waits for the next. The two seconds let the scoreboard open first;
    /// without them RunUntil would find it closed and stop at once. The last eight seconds match
    /// those the tests wait after Begin, so both displays are read at the same age.
    /// </summary>
    static void PlayNextRound(MatchRun match)
    {
        match.Do(() => GameModeManager.Instance!.EndRoundBeforeTimeCompletion());
        match.Run(2);
        match.RunUntil(() => !MainMenuManager.Instance.scoreboardPanel.Object.ActiveInHierarchy, 25);
        match.Run(8);
    }

    static void Press(MatchRun match, Key key, float seconds)
    {
        match.World.Input.Script.Tap(key);
        match.Run(seconds);
    }

    /// <summary>
    /// The cross hair is looked up by its name and added, so it is compared even where it doesn't
    /// lie below the display.
    /// </summary>
    static string[] Shown() =>
        [.. new[] { Hud.Object, Hud.World.Scenes.Find("CrossHair")! }.SelectMany(Below)];

    /// <summary>
    /// Goes through the tree depth first. An element that is inactive, listed in changing or has a
    /// disabled canvas ends its branch, so nothing below it is listed either. A line holds the
    /// name, a space, the text and the sprite's name, and what is missing adds nothing: an element
    /// "Ammo" with the text 30 and no sprite gives "Ammo 30".
    /// </summary>
    static IEnumerable<string> Below(SceneObject element)
    {
        if (!element.Active || changing.Contains(element.Name) || element.Get<Canvas>() is { Enabled: false }) yield break;
        yield return $"{element.Name} {element.Get<Text>()?.Value}{element.Get<Image>()?.Sprite?.Name}";
        for (int i = 0; i < element.Transform.Count; i++)
            foreach (var part in Below(element.Transform[i].Object)) yield return part;
    }
}
