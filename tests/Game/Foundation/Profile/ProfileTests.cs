/*
 * Tests what the player's profile holds at the start, what survives a restart, and who hears of
 * changes. Each test has its own folder, and Start opens a player on it; disposing one player and
 * starting another there stands for a restart of the program. Further tests damage the saved files
 * or delete the keys between two starts. The rest cover the map type of the profile, the choice of
 * region and the country records.
 */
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
        // Nothing has been saved yet, although the profile is already filled.
        Assert.False(player.Store.IsGameDataSaved);
    }

    [Fact]
    public void Everything_is_there_after_the_next_start()
    {
        // Nearly every field gets a value of its own, and the four dates lie a day apart, so that
        // two fields swapped in storage would show up.
        var gift = new DateTime(2030, 2, 3, 4, 5, 6, DateTimeKind.Utc);
        string name;
        using (var player = Start())
        {
            var data = player.Data;
            // The name holds random digits, so it must be remembered to be compared later.
            name = data.playerName;
            (data.Cash, data.Gold, data.Kills, data.HeadShots, data.Victories, data.Deaths, data.GamesPlayed) = (1, 2, 3, 4, 5, 6, 7);
            (data.DayCount, data.MedKit, data.DbMaxDayCount, data.FreeGunUpgrade, data.Experience, data.Level, data.Diamond) = (8, 9, 10, 11, 12, 13, 14);
            (data.LastGiftDateTime, data.LastClaimCrateDateTime, data.LastXpandCashBonusTime, data.LastPropackTime) = (gift, gift.AddDays(1), gift.AddDays(2), gift.AddDays(3));
            (data.XpBoosterPurchased, data.AdFreePurchased, data.FbLikeReward, data.CountryId) = (true, false, true, 9);
            (data.hasProPackActivated, data.hasXp200BoostActivated, data.haveFreeCrate) = (true, true, false);
            data.Unlockgun.Add(7, true);
            data.RentgunsList.Add(12, true);
            data.upgradeLevel.AddOrUpdate(4, 2);
            data.ammoCount.AddOrUpdate(29, 3);
            data.AddKillCount(3, 5);
            (data.equipedPrimaryGunId, data.equipedSecondaryGunId, data.preEquipedPrimaryGunId, data.preEquipedSecondaryGunId) = (12, 24, 4, 23);
            data.gameSettings = new() { mouseSensitivity = 6, musicVolume = 2, sfxOn = false, selfDamage = true, leftHandControls = true, autoFire = false, regionCode = CloudRegionCode.@in };
            data.CompletedMissions.AddOrUpdate(1, 3);
            data.Pending2XClaimData.pending2XClaims.Add(new() { claimType = TwoXClaimType.roundComplete, completedClaimNumber = 7, cash = 250, exp = 200 });
            data.UnlockedTextures.Add(15);
            // This also changes the equipped player: id 2 is expected after the restart.
            player.Store.ChooseGender(Gender.Female);
            player.Store.SaveGameData(false);
        }
        using (var player = Start())
        {
            var data = player.Data;
            Assert.Equal((1, 2, 3, 4, 5, 6, 7), (data.Cash, data.Gold, data.Kills, data.HeadShots, data.Victories, data.Deaths, data.GamesPlayed));
            Assert.Equal((8, 9, 10, 11, 12, 13, 14), (data.DayCount, data.MedKit, data.DbMaxDayCount, data.FreeGunUpgrade, data.Experience, data.Level, data.Diamond));
            Assert.Equal((gift, gift.AddDays(1), gift.AddDays(2), gift.AddDays(3)), (data.LastGiftDateTime, data.LastClaimCrateDateTime, data.LastXpandCashBonusTime, data.LastPropackTime));
            // Only the id 9 was set; the country's name follows from it.
            Assert.Equal((true, false, true, 9, "Germany"), (data.XpBoosterPurchased, data.AdFreePurchased, data.FbLikeReward, data.CountryId, data.CountryName));
            // hasPropackPurchased and hasXp150BoostActivated were never set and must stay false
            // beside their neighbours that were.
            Assert.Equal((true, false, false, true, false), (data.hasProPackActivated, data.hasPropackPurchased, data.hasXp150BoostActivated, data.hasXp200BoostActivated, data.haveFreeCrate));
            Assert.Equal((name, false), (data.playerName, data.loggedInOnce));
            // The bought weapon 7 comes after the four of a new player; the order is kept.
            Assert.Equal([0, 3, 22, 4, 7], data.Unlockgun.customList);
            Assert.Equal([12], data.RentgunsList.customList);
            Assert.Equal((2, 3, 5), (data.upgradeLevel[4], data.ammoCount[29], data.GetKillCount(3)));
            Assert.Equal((12, 24, 4, 23), (data.equipedPrimaryGunId, data.equipedSecondaryGunId, data.preEquipedPrimaryGunId, data.preEquipedSecondaryGunId));
            var settings = data.gameSettings;
            Assert.Equal((6f, 2f, false, true, true, false, CloudRegionCode.@in),
                (settings.mouseSensitivity, settings.musicVolume, settings.sfxOn, settings.selfDamage, settings.leftHandControls, settings.autoFire, settings.regionCode));
            Assert.Equal(3, data.CompletedMissions[1]);
            // Gold was not given in the claim and comes back as 0.
            Assert.Equal((7, 250, 0, 200), data.Pending2XClaimData.pending2XClaims.ConvertAll(claim => (claim.completedClaimNumber, claim.cash, claim.gold, claim.exp)).Single());
            Assert.Equal((2, 2, 15), (player.Store.GetEquippedPlayerId(), player.Store.GetEquippedPlayerData()!.equippedTextureId, data.UnlockedTextures[^1]));
        }
    }

    [Fact]
    public void Whatever_byte_is_damaged_only_the_last_change_is_lost()
    {
        using (var player = Start())
        {
            // Two saves, so that there is an older state to fall back on when the newer one is
            // damaged.
            player.Data.Cash = 100;
            player.Store.SaveGameData(false);
            player.Data.Cash = 200;
            player.Store.SaveGameData(false);
        }
        var files = Directory.GetFiles(folder.Path).ToDictionary(file => file, File.ReadAllBytes);
        // A fixed seed makes a failure repeat itself.
        var dice = new Random(1);
        // Empty files have no byte to damage. The .previous files are left whole, as just one file
        // is damaged at a time.
        foreach (string file in files.Keys.Where(file => files[file].Length > 0 && !file.EndsWith(".previous")))
            for (int i = 0; i < 12; i++)
            {
                // Each try begins with the folder exactly as it was; files that an earlier start
                // added or repaired would hide a failure.
                foreach (string old in Directory.GetFiles(folder.Path)) File.Delete(old);
                foreach (var (name, bytes) in files) File.WriteAllBytes(name, bytes);
                var damaged = files[file].ToArray();
                int place = dice.Next(damaged.Length);
                damaged[place] ^= 1;
                // Tries 0, 3, 6 and 9 cut the file off at the chosen place, even down to nothing
                // if that is 0. The other eight keep its length with one bit flipped.
                File.WriteAllBytes(file, i % 3 == 0 ? damaged[..place] : damaged);
                // The second start must cope with whatever the first one wrote while recovering.
                for (int start = 0; start < 2; start++)
                {
                    using var player = Start();
                    // 200 means nothing was lost and 100 that the last save was. Any other sum,
                    // such as the 0 of a new profile, is a failure.
                    Assert.True(player.Data.Cash is 100 or 200, $"{Path.GetFileName(file)}, byte {place}: {player.Data.Cash}");
                }
            }
    }

    [Fact]
    public void Saves_are_closed_to_others()
    {
        using (var player = Start()) player.Store.SaveData("my secret", "note", false);
        Assert.DoesNotContain("secret", File.ReadAllText(folder.File("player.data")));
        // The key may be read and written by its owner alone. Windows has no such file modes, so
        // the check is skipped there.
        if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(folder.File("save.key")));
        // The copy of the key is enough to read the note.
        File.Delete(folder.File("save.key"));
        using (var player = Start()) Assert.Equal("my secret", player.Store.LoadData<string>("note", false));
        // Both have to go, since either one would do. Without them the note is lost, but reading
        // it gives null and does not throw.
        File.Delete(folder.File("save.key"));
        File.Delete(folder.File("save.key.copy"));
        using (var player = Start()) Assert.Null(player.Store.LoadData<string>("note", false));
    }

    [Fact]
    public void A_match_is_not_held_up_by_saves()
    {
        using var player = Start();
        // Having a GameManager means that a match is on. SaveGameData(false) then writes nothing,
        // while true forces the save.
        GameManager.Instance = new SceneObject("Match").Add<GameManager>();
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
        // Subscribed after the start, so that filling the new profile is not heard.
        player.Store.propertyValueChanged += (name, value) => heard.Add((name, value));
        DataManager.DataChanged += () => changes++;
        var data = player.Data;
        Assert.Equal((0, 0), (heard.Count, changes));

        (data.Cash, data.Gold, data.Diamond, data.Level) = (-50, -50, 3, 2);
        data.AddKillCount(7, 2);
        data.AddKillCount(7, 1);
        // Cash below zero is reported as 0, while gold keeps its -50. Level has no entry here, and
        // a kill count is named after its weapon id and reports the new total, 2 and then 3.
        Assert.Equal([("cash", 0), ("gold", -50), ("dia", 3), ("7Kill", 2), ("7Kill", 3)], heard);
        // Four assignments and two kill counts: DataChanged also fires for the level, which the
        // named event leaves out.
        Assert.Equal(6, changes);
    }

    [Fact]
    public void Maps_and_lists_of_the_profile_change_only_when_asked_to()
    {
        var map = new CustomDictionaryInt();
        // Setting an absent key adds nothing, and reading it gives 0. An empty map has -1 as the
        // key of its greatest value.
        map[4] = 9;
        Assert.Equal((0, 0, -1), (map.Count, map[4], map.FindKeyOfMaxValue()));
        map.Add(4, 0);
        map.Add(5, 5);
        map.Add(6, 5);
        // Add does not overwrite, so 6 keeps its 5. Keys 5 and 6 are then equal, and the one added
        // first wins.
        map.Add(6, 7);
        Assert.Equal((5, 5), (map[6], map.FindKeyOfMaxValue()));
        // The indexer does change a key that is present. After 5 is removed, 6 moves up to index 1
        // behind 4.
        map[6] = 8;
        map.Remove(5);
        Assert.Equal((2, 8, 1), (map.Count, map[6], map.Index(6)));
    }

    /// <summary>
    /// Europe lies between the two borders: -1 already belongs to us and 4 to asia.
    /// </summary>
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
        // Stored as id-value pairs in the order they were entered.
        Assert.Equal("4-120,9-80", player.Store.LoadData<string>("topTenCountries", true));
        (player.Store.topTenCountries, player.Store.maraDeshNoNumber) = ([], 0);
        // The fields were emptied just before, so what they hold now can only come from the store.
        player.Store.LoadCountryRecords();
        Assert.Equal([new(4, 120), new(9, 80)], player.Store.topTenCountries);
        Assert.Equal(2, player.Store.maraDeshNoNumber);
        // A fresh object has no list of its own, so 7 and 3 must have been read in by Initialize,
        // in the order they were added.
        var again = new GameData();
        again.Initialize(initName: false);
        Assert.Equal([7, 3], again.MeJitelaDesh);
    }
}
