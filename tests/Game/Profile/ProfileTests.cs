namespace Ferrowind.Tests;

public sealed class ProfileTests : IDisposable
{
    readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    Player Start() => new(folder.Path);

    [Fact]
    public void A_new_player_has_something_to_begin_with()
    {
        using var player = Start();
        var data = player.Data;
        Assert.Equal((10, 5, 1, 0, 0, 1), (data.Diamond, data.MedKit, data.Level, data.Cash, data.Gold, data.CountryId));
        Assert.Equal([0, 3, 22, 4], data.Unlockgun.customList);
        Assert.Matches("^Player[1-9][0-9]{3}$", data.playerName);
        Assert.Equal("International", data.CountryName);
        Assert.Equal((1, 1), (player.Store.GetEquippedPlayerId(), player.Store.GetEquippedPlayerCombinationPlayerId()));
        Assert.Equal(player.Store.GetAutomaticRegion(), data.gameSettings.regionCode);
        Assert.False(player.Store.IsGameDataSaved);
    }

    [Fact]
    public void What_was_saved_is_there_after_the_next_start()
    {
        string name;
        using (var player = Start())
        {
            var data = player.Data;
            name = data.playerName;
            (data.Cash, data.CountryId, data.AdFreePurchased, data.gameSettings.sfxOn) = (250, 9, true, false);
            data.Unlockgun.Add(7, true);
            data.AddKillCount(3, 5);
            data.CompletedMissions.AddOrUpdate(1, 3);
            data.Pending2XClaimData.pending2XClaims.Add(new() { claimType = TwoXClaimType.roundComplete, completedClaimNumber = 7, cash = 250, exp = 200 });
            data.UnlockedTextures.Add(15);
            player.Store.ChooseGender(Gender.Female);
            player.Store.SaveData(new MissionInPlay { missionId = 2, missionTasks = [new() { param = MissionParamEnum.victory, currentValue = 1.5f }] },
                "currentMission", true);
            player.Store.SaveGameData(false);
        }
        using (var player = Start())
        {
            var data = player.Data;
            Assert.Equal((name, 250, "Germany", true, false), (data.playerName, data.Cash, data.CountryName, data.AdFreePurchased, data.gameSettings.sfxOn));
            Assert.Equal([0, 3, 22, 4, 7], data.Unlockgun.customList);
            Assert.Equal((5, 3), (data.GetKillCount(3), data.CompletedMissions[1]));
            Assert.Equal([(7, 250, 0, 200)],
                data.Pending2XClaimData.pending2XClaims.Select(claim => (claim.completedClaimNumber, claim.cash, claim.gold, claim.exp)));
            Assert.Equal((2, 2, 15), (player.Store.GetEquippedPlayerId(), player.Store.GetEquippedPlayerData()!.equippedTextureId, data.UnlockedTextures[^1]));
            var mission = player.Store.LoadData<MissionInPlay>("currentMission", true)!;
            Assert.Equal((2, MissionParamEnum.victory, 1.5f), (mission.missionId, mission.missionTasks[0].param, mission.missionTasks[0].currentValue));
        }
    }

    /// Each value of that profile was set to its place in the record.
    [Fact]
    public void A_profile_of_the_first_players_is_read_for_ever()
    {
        foreach (string file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Profile/FirstProfile")))
            File.Copy(file, folder.File(Path.GetFileName(file)));
        using var player = Start();
        var data = player.Data;
        var newYear = new DateTime(2030, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        Assert.Equal(Enumerable.Range(1, 13), [data.Cash, data.Gold, data.Kills, data.HeadShots, data.Victories, data.Deaths, data.GamesPlayed, data.DayCount,
            data.MedKit, data.DbMaxDayCount, data.FreeGunUpgrade, data.Experience, data.Level]);
        Assert.Equal((15, 19, "Zoë"), (data.Diamond, data.CountryId, data.playerName));
        Assert.Equal([true, false, true, true, false, true, false, false, true], [data.XpBoosterPurchased, data.AdFreePurchased, data.FbLikeReward,
            data.hasProPackActivated, data.hasPropackPurchased, data.hasXp150BoostActivated, data.hasXp200BoostActivated, data.haveFreeCrate,
            data.loggedInOnce]);
        Assert.Equal([26, 27, 1, 2, 3], [data.Unlockgun[0], data.RentgunsList[0], data.upgradeLevel[29], data.ammoCount[30], data.killCount[31]]);
        Assert.Equal([32, 33, 34, 35], [data.equipedPrimaryGunId, data.equipedSecondaryGunId, data.preEquipedPrimaryGunId, data.preEquipedSecondaryGunId]);
        DateTime[] days = [data.LastGiftDateTime, data.LastClaimCrateDateTime, data.LastXpandCashBonusTime, data.LastPropackTime];
        Assert.Equal([14, 37, 38, 39], days.Select(day => (day - newYear).Days));
        var settings = data.gameSettings;
        Assert.Equal((1f, 2f, CloudRegionCode.sa), (settings.mouseSensitivity, settings.musicVolume, settings.regionCode));
        Assert.Equal([false, true, false, true], [settings.sfxOn, settings.selfDamage, settings.leftHandControls, settings.autoFire]);
    }

    [Fact]
    public void Whatever_byte_is_damaged_only_the_last_change_is_lost()
    {
        using (var player = Start())
        {
            player.Data.Cash = 100;
            player.Store.SaveGameData(false);
            player.Data.Cash = 200;
            player.Store.SaveGameData(false);
        }
        var files = Directory.GetFiles(folder.Path).ToDictionary(file => file, File.ReadAllBytes);
        var dice = new Random(1);
        foreach (string file in files.Keys.Where(file => files[file].Length > 0 && !file.EndsWith(".previous")))
            for (int i = 0; i < 12; i++)
            {
                foreach (string old in Directory.GetFiles(folder.Path)) File.Delete(old);
                foreach (var (name, bytes) in files) File.WriteAllBytes(name, bytes);
                var damaged = files[file].ToArray();
                int place = dice.Next(damaged.Length);
                damaged[place] ^= 1;
                File.WriteAllBytes(file, i % 3 == 0 ? damaged[..place] : damaged);
                for (int start = 0; start < 2; start++)
                {
                    using var player = Start();
                    Assert.True(player.Data.Cash is 100 or 200, $"{Path.GetFileName(file)}, byte {place}: {player.Data.Cash}");
                }
            }
    }

    [Fact]
    public void Saves_are_closed_to_others()
    {
        using (var player = Start()) player.Store.SaveData("my secret", "note", false);
        Assert.DoesNotContain("secret", File.ReadAllText(folder.File("player.data")));
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(folder.File("save.key")));
        File.Delete(folder.File("save.key"));
        using (var player = Start()) Assert.Equal("my secret", player.Store.LoadData<string>("note", false));
        File.Delete(folder.File("save.key"));
        File.Delete(folder.File("save.key.copy"));
        using (var player = Start()) Assert.Null(player.Store.LoadData<string>("note", false));
    }

    [Fact]
    public void A_match_is_not_held_up_by_saves()
    {
        using var player = Start();
        new SceneObject("Settings").Add<StartData>();
        new SceneObject("Match").Add<GameManager>();
        player.Store.SaveGameData(false);
        Assert.False(player.Store.IsGameDataSaved);
        player.Store.SaveGameData(true);
        Assert.True(player.Store.IsGameDataSaved);
    }

    [Fact]
    public void The_interface_hears_of_what_it_shows_and_of_nothing_else()
    {
        using var player = Start();
        var heard = new List<(string, object)>();
        int changes = 0;
        player.Store.propertyValueChanged += (name, value) => heard.Add((name, value));
        DataManager.DataChanged += () => changes++;
        var data = player.Data;
        Assert.Equal((0, 0), (heard.Count, changes));

        (data.Cash, data.Gold, data.Diamond, data.Level) = (-50, -50, 3, 2);
        data.AddKillCount(7, 2);
        data.AddKillCount(7, 1);
        Assert.Equal([("cash", 0), ("gold", -50), ("dia", 3), ("7Kill", 2), ("7Kill", 3)], heard);
        Assert.Equal(6, changes);
        data.Unlockgun.Add(3, checkContains: true);
        data.Unlockgun.AddOrUpdate(3);
        Assert.Equal((4, 7), (data.Unlockgun.Count, changes));
    }

    [Fact]
    public void Maps_and_lists_of_the_profile_change_only_when_asked_to()
    {
        var map = new CustomDictionaryInt();
        map[4] = 9;
        Assert.Equal((0, 0, -1), (map.Count, map[4], map.FindKeyOfMaxValue()));
        map.Add(4, 0);
        map.Add(5, 5);
        map.Add(6, 5);
        map.Add(6, 7);
        Assert.Equal((5, 5), (map[6], map.FindKeyOfMaxValue()));
        map[6] = 8;
        map.Remove(5);
        Assert.Equal((2, 8, 1), (map.Count, map[6], map.Index(6)));
    }

    [Theory]
    [InlineData(-0.5, CloudRegionCode.eu)]
    [InlineData(-1, CloudRegionCode.us)]
    [InlineData(3.99, CloudRegionCode.eu)]
    [InlineData(4, CloudRegionCode.asia)]
    public void The_first_region_follows_the_clock(double hoursAheadOfUtc, CloudRegionCode region) =>
        Assert.Equal(region, DataManager.RegionAt(TimeSpan.FromHours(hoursAheadOfUtc)));

    [Fact]
    public void Countries_keep_their_order()
    {
        using var player = Start();
        (player.Store.topTenCountries[4], player.Store.topTenCountries[9], player.Store.maraDeshNoNumber) = (120, 80, 2);
        player.Store.SaveTopTenCountries();
        player.Store.MaraDeshNoNumberSachvo();
        player.Data.MeJitelaDesh.AddRange([7, 3]);
        player.Data.MeJitelaDeshSachvo();
        Assert.Equal("4-120,9-80", player.Store.LoadData<string>("topTenCountries", true));
        (player.Store.topTenCountries, player.Store.maraDeshNoNumber) = ([], 0);
        player.Store.LoadCountryRecords();
        Assert.Equal([new(4, 120), new(9, 80)], player.Store.topTenCountries);
        Assert.Equal(2, player.Store.maraDeshNoNumber);
        var again = new GameData();
        again.Initialize(initName: false);
        Assert.Equal([7, 3], again.MeJitelaDesh);
    }

    [Fact]
    public void Another_player_begins_anew_but_keeps_what_was_bought()
    {
        const int premium = 44, rented = 12;
        using var player = Start();
        var old = player.Data;
        (old.Cash, old.CountryId, old.hasPropackPurchased, old.AdFreePurchased) = (500, 9, true, true);
        old.Unlockgun.customList.AddRange([premium, rented, 7]);
        old.RentgunsList.Add(rented, true);
        old.CompletedMissions.AddOrUpdate(1, 3);
        old.UnlockedTextures.Add(15);
        player.Store.SaveData(DateTime.UnixEpoch, $"unlocktime{rented}", false);
        player.Store.SaveGameData(false);
        int heard = 0;
        DataManager.GameDataReplaced += () => heard++;

        player.Store.ClearGameData();
        var data = player.Data;
        Assert.Equal((0, 10, 9, true, true), (data.Cash, data.Diamond, data.CountryId, data.hasPropackPurchased, data.AdFreePurchased));
        Assert.Equal([0, 3, 22, 4, premium], data.Unlockgun.customList);
        Assert.Equal((0, 14, 1), (data.CompletedMissions.Count, data.UnlockedTextures.Count, heard));
        Assert.False(player.Store.ExistsData($"unlocktime{rented}", false));
    }

    [Theory]
    [InlineData(false, true, 2)]
    [InlineData(false, false, 1)]
    [InlineData(true, true, 1)]
    public void An_account_replaces_only_a_profile_that_was_never_sent(bool sentHere, bool sentThere, int cash)
    {
        using var player = Start();
        (player.Data.Cash, player.Data.loggedInOnce) = (1, sentHere);
        player.Store.SetGameData(new() { Cash = 2, loggedInOnce = sentThere });
        Assert.Equal((cash, true), (player.Data.Cash, player.Data.loggedInOnce));
    }

    [Fact]
    public void The_chosen_soldier_is_remembered()
    {
        using var player = Start();
        Assert.Equal((false, null), (CharacterConfigurationData.IsDataSaved, CharacterConfigurationData.ClothColorName));
        CharacterConfigurationData.ClothColorName = "Viper";
        Assert.Equal((true, "Viper"), (CharacterConfigurationData.IsDataSaved, CharacterConfigurationData.ClothColorName));
    }
}
