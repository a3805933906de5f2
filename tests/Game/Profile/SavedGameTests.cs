namespace Ferrowind.Tests;

/// Two computers whose owner shares a folder between them.
public sealed class SavedGameTests : IDisposable
{
    const string FirstScene = "First", NewsWindow = "OldFilesPopup";
    const int Patience = 20_000, Lent = 13, LevelReward = 1140;

    /// Each start is a little later.
    int starts;

    readonly TemporaryFolder desk = new(), laptop = new(), shared = new();

    public void Dispose()
    {
        foreach (var folder in new[] { desk, laptop, shared }) folder.Dispose();
    }

    [Fact]
    public void One_goes_on_at_another_computer_where_one_left_off()
    {
        using (var visit = Start(desk))
        {
            Name(visit, shared.Path);
            Play(visit, rounds: 12, profile =>
            {
                (profile.playerName, profile.Cash, profile.Level, profile.gameSettings.musicVolume) = ("Zoë", 777, 4, float.NaN);
                profile.Unlockgun.Add(Lent, true);
                profile.RentgunsList.Add(Lent, true);
                profile.UnlockedTextures.Add(15);
                profile.MeJitelaDesh.Add(9);
                profile.MeJitelaDeshSachvo();
                TimerConnection.Instance.UnlockItem(Lent, Visit.Noon.AddDays(1));
                TimerUpgrader.Instance.UnlockItem(3, Visit.Noon.AddDays(2));
                MissionsManager.Instance!.RoundPlayed();
                World.Current.Preferences.Set(LevelupgradePopup.NewLevelPreference, 4);
            });
            WaitForFile(visit, "777");
        }
        using (var visit = Start(laptop))
        {
            Play(visit, rounds: 3, profile => profile.Cash = 30);
            Name(visit, shared.Path);
            Wait(visit, () => visit.Sees(NewsWindow)); // it is taken at the next start, and not under the player's hands
            Assert.Equal((30, Environment.MachineName), (visit.Profile.Cash, visit.Reads("Place")));
        }
        using (var visit = Start(laptop))
        {
            var profile = visit.Profile;
            Assert.Equal(("Zoë", 777, 12, 4), (profile.playerName, profile.Cash, profile.GamesPlayed, profile.Level));
            Assert.Equal((15, 9), (profile.UnlockedTextures[^1], profile.MeJitelaDesh.Single()));
            Assert.Equal((Visit.Noon.AddDays(1), Visit.Noon.AddDays(2)), visit.Ask(() => (TimerConnection.Instance.EndOf(Lent)!.Value, TimerUpgrader.Instance.ReadyTimeOf(3)!.Value)));
            Assert.Equal((1, 4), visit.Ask(() => (MissionsManager.Instance!.CurrentMissionInPlay!.totalRoundsPlayed, World.Current.Preferences.GetInt(LevelupgradePopup.NewLevelPreference))));
            Wait(visit, () => visit.Sees(NewsWindow));
            Assert.Contains("\"Cash\": 30", File.ReadAllText(visit.Reads("Place")));
        }
        // The reward for the new level was paid there, so the desk learns of it; from then on nothing is new.
        foreach (var (computer, isNews) in new[] { (laptop, false), (desk, true), (laptop, false), (desk, false) })
            using (var visit = Start(computer))
            {
                visit.World.Run(1);
                Assert.Equal((isNews, 777 + LevelReward), (visit.Sees(NewsWindow), visit.Profile.Cash));
            }
    }

    [Fact]
    public void Nothing_is_taken_from_whoever_has_played_less_or_from_a_broken_file()
    {
        using (var visit = Start(desk))
        {
            Name(visit, shared.Path);
            Play(visit, rounds: 2, profile => profile.Cash = 222);
            WaitForFile(visit, "222");
        }
        string whole = File.ReadAllText(Directory.GetFiles(shared.Path).Single());
        File.WriteAllText(shared.File("gameData cut.json"), whole.Replace("\"Rounds\": 2", "\"Rounds\": 99")[..^200]);
        File.WriteAllText(shared.File("gameData empty.json"), whole.Replace("\"Rounds\": 2", "\"Rounds\": 98").Replace("\"playerName\": \"", "\"playerName\": null, \"x\": \""));
        using (var visit = Start(laptop))
        {
            Name(visit, shared.Path);
            Play(visit, rounds: 5, profile => profile.Cash = 555);
            WaitForFile(visit, "555");
        }
        using (var visit = Start(laptop)) Assert.Equal((555, 5), (visit.Profile.Cash, visit.Profile.GamesPlayed));
        File.WriteAllText(shared.File("gameData whole.json"), whole.Replace("\"Rounds\": 2", "\"Rounds\": 6").Replace("\"GamesPlayed\": 2", "\"GamesPlayed\": 6"));
        using (var visit = Start(laptop)) Assert.Equal((222, 6), (visit.Profile.Cash, visit.Profile.GamesPlayed));
    }

    [Fact]
    public void Nothing_leaves_the_computer_unasked_or_during_a_match()
    {
        using var visit = Start(desk);
        Play(visit, rounds: 1, profile => profile.Cash = 11);
        visit.World.Run(1);
        Assert.Empty(Directory.GetFiles(shared.Path));
        Name(visit, shared.Path);
        WaitForFile(visit, "\"Cash\": 11");

        var match = visit.Ask(() => new SceneObject("Match").Add<GameManager>());
        Play(visit, rounds: 2, profile => profile.Cash = 22);
        visit.World.Run(1);
        Assert.Contains("\"Cash\": 11", Written());
        visit.Ask(() => { match.Object.Destroy(); return 0; });
        Wait(visit, () => Written().Contains("\"Cash\": 22"));

        Name(visit, "");
        Play(visit, rounds: 3, profile => profile.Cash = 33);
        visit.World.Run(1);
        Assert.Contains("\"Cash\": 22", Written());
    }

    [Fact]
    public void A_folder_that_is_none_is_refused()
    {
        using var visit = Start(desk);
        bool? answer = null;
        visit.Ask(() => { PlayGameServicesManager.Instance.UseFolder(shared.File("nowhere"), isUsable => answer = isUsable); return 0; });
        Wait(visit, () => answer != null);
        Assert.Equal((false, ""), (answer, visit.Ask(() => PlayGameServicesManager.Instance.Folder)));
    }

    /// The folder is read while the first pictures show.
    Visit Start(TemporaryFolder computer)
    {
        var visit = new Visit(world =>
        {
            world.Scenes.Define(FirstScene, PlayGameServicesManager.Build);
            world.Scenes.Load(FirstScene);
        }, computer.Path, Visit.Noon.AddMinutes(starts++));
        visit.World.Run(0.1f);
        Wait(visit, () => !visit.Ask(() => PlayGameServicesManager.Instance.savedGamesManager.loadingDataFromSavedGame));
        visit.Ask(() => { World.Current.Scenes.Load(Constants.MainMenuSceneName); return 0; });
        visit.WaitForDashboard();
        return visit;
    }

    static void Name(Visit visit, string folder)
    {
        visit.Ask(() => { PlayGameServicesManager.Instance.UseFolder(folder, isUsable => Assert.True(isUsable)); return 0; });
        Wait(visit, () => !visit.Ask(() => PlayGameServicesManager.Instance.savedGamesManager is { loadingDataFromSavedGame: true } or { savingDataToServer: true }));
    }

    static void Play(Visit visit, int rounds, Action<GameData> change) => visit.Ask(() =>
    {
        var profile = DataManager.Instance.Gamedata;
        profile.GamesPlayed = rounds;
        change(profile);
        DataManager.Instance.SaveGameData(true);
        return 0;
    });

    string Written() => File.ReadAllText(Directory.GetFiles(shared.Path, "*.json").Single());

    void WaitForFile(Visit visit, string words) => Wait(visit, () => Directory.GetFiles(shared.Path, "*.json").Any(file => File.ReadAllText(file).Contains(words)));

    /// In real time, since files are read and written beside the game.
    static void Wait(Visit visit, Func<bool> condition) => Assert.True(SpinWait.SpinUntil(() =>
    {
        visit.World.Run(0.05f);
        return condition();
    }, Patience));
}
