namespace Ferrowind.Tests;

public sealed class FirstStartTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    /// Up to the menu, with the tips that were shown on the way.
    (double Seconds, List<string> Tips) Start(Action<Visit> answer)
    {
        using var visit = new Visit(world => world.Scenes.Load("Splash"), folder.Path);
        var tips = new List<string>();
        visit.WaitUntil(() => visit.World.Scenes.ActiveName == Constants.LogoRevealer);
        visit.World.Run(1.5f);
        answer(visit);
        visit.WaitUntil(() =>
        {
            if (visit.World.Scenes.First<LoadingPanel>()?.textToShowText.Value is { Length: > 0 } tip && !tips.Contains(tip)) tips.Add(tip);
            return MainMenuManager.Instance is { Object.ActiveInHierarchy: true } && Visit.IsClear();
        });
        return (visit.World.Time.Now - visit.World.Options.StartTime, tips);
    }

    [Fact]
    public void A_new_player_is_asked_once_and_then_comes_to_the_menu_in_ten_seconds()
    {
        var (seconds, tips) = Start(visit =>
        {
            visit.Click("UiFemale");
            visit.Click("UiStart");
        });
        Assert.InRange(seconds, 9, 12);
        Assert.Equal("Aim for the head: a hit there does 1.5 times the damage.", Assert.Single(tips));

        (seconds, tips) = Start(visit => Assert.False(visit.Sees(nameof(SelectLanguageBox))));
        Assert.InRange(seconds, 8, 10.1);
        Assert.Equal("For 3 seconds after a respawn nothing can hurt you.", Assert.Single(tips));
        using var later = Visit.Menu(folder.Path);
        Assert.Equal(2, later.World.Ask(() => DataManager.Instance.GetEquippedPlayerId()));
        Assert.True(later.World.Device.StaysAwake);
    }

    [Fact]
    public void The_first_picture_is_silent_for_who_has_switched_sounds_off()
    {
        Assert.True(Sounds());
        using (var visit = Visit.Menu(folder.Path))
        using (visit.World.Enter())
        {
            DataManager.Instance.Gamedata.gameSettings.sfxOn = false;
            DataManager.Instance.SaveGameData(true);
        }
        Assert.False(Sounds());

        bool Sounds()
        {
            using var visit = new Visit(world => world.Scenes.Load("Splash"), folder.Path);
            visit.World.Run(0.1f);
            return visit.Ask(() => visit.World.Scenes.First<SplashScript>()!.AS.IsPlaying);
        }
    }

    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(3, 500, 7)]
    public void Only_a_newcomer_begins_the_training_with_nothing(int gamesPlayed, int cash, int level)
    {
        using var visit = Visit.Menu();
        using var _ = visit.World.Enter();
        var profile = visit.Profile;
        (profile.GamesPlayed, profile.Cash, profile.Level) = (gamesPlayed, 500, 7);
        MainMenuManager.Instance.firstRunPrompts.TutorialLevelZero();
        Assert.Equal((500, 7), (profile.Cash, profile.Level));
        TutorialPass.Open();
        MainMenuManager.Instance.firstRunPrompts.TutorialLevelZero();
        Assert.Equal((cash, level), (profile.Cash, profile.Level));
        Assert.NotNull(visit.World.Scenes.Find("Prompt"));
    }

    [Fact]
    public void Tips_take_turns_and_a_message_leaves_their_turn()
    {
        using var visit = Visit.Menu();
        using var _ = visit.World.Enter();
        string[] All(params string[] terms) => [.. terms.Select(term => visit.World.Texts.Translate(term))];

        visit.World.Preferences.Set("PermanentLoadingTip", 12);
        visit.World.Preferences.Set("TempLoadingTip", 0);
        Assert.Equal(All("LPT13", "LPT1", "LPT3"), Enumerable.Range(0, 3).Select(_ => Shown(-1, "")));
        Assert.Equal("One moment", Shown(-1, "One moment"));
        Assert.Equal(All("LPT4")[0], Shown(2, ""));
        Assert.Equal(All("LTT0", "LTT5", "LTT2", "LTT3", "LTT4", "LTT5", "LTT0"), Enumerable.Range(0, 7).Select(_ => Shown(1, "")));

        static string Shown(int set, string text)
        {
            var screen = StartScreenUIManager.Instance;
            screen.EnableLoadingScreen(true, null, 0, 0, null, set, text);
            string shown = screen.loadingPanel.textToShowText.Value;
            screen.EnableLoadingScreen(false, null, 0, 0, null, -1, "");
            return shown;
        }
    }
}
