namespace Ferrowind.Tests;

/// Two computers whose owner shares a folder between them.
public sealed class SavedGameTests : IDisposable
{
    const string FirstScene = "First", SecondScene = "Second", NewsWindow = "OldFilesPopup";
    const int Patience = 60_000, Lent = 13, LevelReward = 1140;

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
            Assert.Equal((Visit.Noon.AddDays(1), Visit.Noon.AddDays(2)),
                visit.Ask(() => (TimerConnection.Instance.EndOf(Lent)!.Value, TimerUpgrader.Instance.ReadyTimeOf(3)!.Value)));
            Assert.Equal((1, 4),
                visit.Ask(() =>
                    (MissionsManager.Instance!.CurrentMissionInPlay!.totalRoundsPlayed,
                        World.Current.Preferences.GetInt(LevelupgradePopup.NewLevelPreference))));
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
        File.WriteAllText(shared.File("gameData empty.json"),
            whole.Replace("\"Rounds\": 2", "\"Rounds\": 98").Replace("\"playerName\": \"", "\"playerName\": null, \"x\": \""));
        using (var visit = Start(laptop))
        {
            Name(visit, shared.Path);
            Play(visit, rounds: 5, profile => profile.Cash = 555);
            WaitForFile(visit, "555");
        }
        using (var visit = Start(laptop)) Assert.Equal((555, 5), (visit.Profile.Cash, visit.Profile.GamesPlayed));
        File.WriteAllText(shared.File("gameData whole.json"),
            whole.Replace("\"Rounds\": 2", "\"Rounds\": 6").Replace("\"GamesPlayed\": 2", "\"GamesPlayed\": 6"));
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

    /// One computer's clock is a year ahead, and decides nothing.
    [Theory]
    [InlineData(8, false)]
    [InlineData(8, true)]
    [InlineData(7, false)]
    [InlineData(7, true)]
    public void Who_has_played_on_at_two_computers_is_asked_once(int rounds, bool takesOther)
    {
        using (var visit = Start(desk))
        {
            Name(visit, shared.Path);
            Play(visit, rounds: 5, profile => profile.Cash = 500);
        }
        using (var visit = Start(laptop)) Name(visit, shared.Path);
        using (var visit = Start(laptop)) Assert.Equal(500, visit.Profile.Cash);

        Directory.Move(shared.Path, shared.Path + " away");
        using (var visit = Start(desk, yearsAhead: 1)) Play(visit, rounds: 7, profile => profile.Cash = 2100);
        using (var visit = Start(laptop)) Play(visit, rounds, profile => profile.Cash = 1105);
        Directory.Move(shared.Path + " away", shared.Path);
        using (var visit = Start(desk, yearsAhead: 1)) Assert.Equal(2100, visit.Profile.Cash);
        using (var visit = Start(laptop))
        {
            Wait(visit, () => visit.Sees("There"));
            Assert.Equal(($"{rounds} Rounds", "7 Rounds", 1105), (visit.Reads("Here"), visit.Reads("There"), visit.Profile.Cash));
            visit.World.Run(0.5f);
            visit.Click(takesOther ? "UiGoThere" : "UiStayHere");
            visit.World.Run(1);
            Assert.Equal((takesOther, false), (visit.World.Device.IsRestarting, visit.Sees("There")));
        }
        var chosen = takesOther ? (7, 2100) : (rounds, 1105);
        foreach (var computer in new[] { laptop, desk, laptop })
            using (var visit = Start(computer))
            {
                visit.World.Run(1);
                Assert.Equal((chosen, false), ((visit.Profile.GamesPlayed, visit.Profile.Cash), visit.Sees("There")));
            }
        Assert.Contains(Directory.GetFiles(laptop.Path, "saved game*"),
            file => File.ReadAllText(file).Contains(takesOther ? "\"Cash\": 1105" : "\"Cash\": 2100"));
    }

    /// What the shared folder has is better than what is left at this computer, and nothing writes over it, not even when the folder is late.
    [Theory]
    [InlineData("key", false)]
    [InlineData("key", true)]
    [InlineData("data", false)]
    [InlineData("backup", false)]
    [InlineData("backup", true)]
    public void A_profile_that_was_damaged_or_put_back_comes_again_from_the_shared_folder(string trouble, bool isFolderLate)
    {
        using var backup = new TemporaryFolder();
        using (var visit = Start(desk))
        {
            Name(visit, shared.Path);
            Play(visit, rounds: 3, profile => profile.Cash = 300);
            WaitForFile(visit, "\"Cash\": 300");
        }
        foreach (string file in Directory.GetFiles(desk.Path)) File.Copy(file, backup.File(Path.GetFileName(file)));
        using (var visit = Start(desk))
        {
            Play(visit, rounds: 10, profile => profile.Cash = 6000);
            WaitForFile(visit, "\"Cash\": 6000");
        }
        if (trouble == "key") Array.ForEach(Directory.GetFiles(desk.Path, "save.key*"), File.Delete);
        else if (trouble == "data") Array.ForEach(Directory.GetFiles(desk.Path, "player.data*"), File.Delete);
        else foreach (string file in Directory.GetFiles(backup.Path)) File.Copy(file, desk.File(Path.GetFileName(file)), overwrite: true);

        if (isFolderLate)
        {
            Directory.Move(shared.Path, shared.Path + " away");
            using var visit = Start(desk);
            Directory.Move(shared.Path + " away", shared.Path);
            if (trouble == "key")
            {
                Wait(visit, () => visit.Sees(nameof(FirstDayBonus)));
                visit.Click("Collect");
                CloseNews(visit); // where the unreadable files are
            }
            visit.World.Run(12);
            Wait(visit, () => visit.Sees(NewsWindow));
            Assert.Contains("Start the game again", visit.Reads("Text"));
        }
        using (var visit = Start(desk))
        {
            Assert.Equal((10, 6000), (visit.Profile.GamesPlayed, visit.Profile.Cash));
            if (trouble != "backup" && !isFolderLate) CloseNews(visit);
            Wait(visit, () => visit.Sees(NewsWindow));
            Assert.Contains(trouble == "data" ? "another computer" : "shared folder", visit.Reads("Text")); // nothing tells any more whose it was
            Assert.Equal(trouble == "backup", visit.Sees("There"));
            if (trouble == "backup") Assert.Equal("3 Rounds", visit.Reads("There"));
        }
        using (var visit = Start(laptop)) Name(visit, shared.Path);
        foreach (var computer in new[] { laptop, desk })
            using (var visit = Start(computer)) Assert.Equal((10, 6000), (visit.Profile.GamesPlayed, visit.Profile.Cash));
    }

    [Fact]
    public void A_folder_that_was_away_gets_what_it_has_missed()
    {
        using (var visit = Start(desk))
        {
            Name(visit, shared.Path);
            Directory.Move(shared.Path, shared.Path + " away");
            Play(visit, rounds: 4, profile => profile.Cash = 444);
            visit.World.Run(2);
            Directory.Move(shared.Path + " away", shared.Path);
            visit.World.Run(10);
            WaitForFile(visit, "444");
            Directory.Move(shared.Path, shared.Path + " away");
        }
        using (var visit = Start(desk)) // begins without it
        {
            Directory.Move(shared.Path + " away", shared.Path);
            Play(visit, rounds: 5, profile => profile.Cash = 555);
            visit.World.Run(12);
            WaitForFile(visit, "555");
        }
    }

    [Fact]
    public void Who_closes_the_window_in_a_match_keeps_all_of_it_here_and_elsewhere()
    {
        using (var visit = Start(desk))
        {
            Name(visit, shared.Path);
            visit.Ask(() => new SceneObject("Match").Add<GameManager>());
            visit.Ask(() =>
            {
                var profile = DataManager.Instance.Gamedata;
                Wallet.Pay(new(Cash: 250), () => (profile.GamesPlayed, profile.Diamond) = (3, 777));
                return 0;
            });
        }
        Assert.Contains("\"Diamond\": 777", Written());
        using (var visit = Start(desk)) Assert.Equal((3, 777), (visit.Profile.GamesPlayed, visit.Profile.Diamond));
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

    [Fact]
    public void Who_closes_the_window_before_a_folder_is_known_to_be_one_keeps_the_former()
    {
        using (var visit = Start(desk))
        {
            Name(visit, shared.Path);
            visit.Ask(() => { PlayGameServicesManager.Instance.UseFolder(shared.File("nowhere"), _ => { }); return 0; });
        }
        using (var visit = Start(desk)) Assert.Equal(shared.Path, visit.Ask(() => PlayGameServicesManager.Instance.Folder));
    }

    /// The folder is read while the first pictures show.
    Visit Start(TemporaryFolder computer, int yearsAhead = 0)
    {
        var visit = new Visit(world =>
        {
            world.Scenes.Define(FirstScene, PlayGameServicesManager.Build);
            world.Scenes.Define(SecondScene, scene => scene.Add("Profile").Add<DataManager>());
            world.Scenes.Load(FirstScene);
        }, computer.Path, Visit.Noon.AddYears(yearsAhead).AddMinutes(starts++));
        visit.World.Run(0.1f);
        Wait(visit, () => !visit.Ask(() => PlayGameServicesManager.Instance.savedGamesManager.loadingDataFromSavedGame));
        foreach (string scene in new[] { SecondScene, Constants.MainMenuSceneName })
        {
            visit.Ask(() => { World.Current.Scenes.Load(scene); return 0; });
            visit.World.Run(0.1f);
        }
        visit.WaitForDashboard();
        return visit;
    }

    static void Name(Visit visit, string folder)
    {
        visit.Ask(() => { PlayGameServicesManager.Instance.UseFolder(folder, isUsable => Assert.True(isUsable)); return 0; });
        Wait(visit, () =>
            !visit.Ask(() => PlayGameServicesManager.Instance.savedGamesManager is { loadingDataFromSavedGame: true } or { savingDataToServer: true }));
    }

    static void Play(Visit visit, int rounds, Action<GameData> change) => visit.Ask(() =>
    {
        var profile = DataManager.Instance.Gamedata;
        profile.GamesPlayed = rounds;
        change(profile);
        DataManager.Instance.SaveGameData(true);
        return 0;
    });

    static void CloseNews(Visit visit)
    {
        Wait(visit, () => visit.Sees(NewsWindow));
        visit.World.Run(0.5f);
        visit.Click("UiOk");
    }

    string Written() => File.ReadAllText(Directory.GetFiles(shared.Path, "*.json").Single());

    void WaitForFile(Visit visit, string words) =>
        Wait(visit, () => Directory.GetFiles(shared.Path, "*.json").Any(file => File.ReadAllText(file).Contains(words)));

    /// In real time, since files are read and written beside the game.
    static void Wait(Visit visit, Func<bool> condition) => Assert.True(SpinWait.SpinUntil(() =>
    {
        visit.World.Run(0.05f);
        return condition();
    }, Patience));
}
