namespace Ferrowind.Tests;

public sealed class ExtremeTests
{
    [Theory]
    [InlineData(int.MaxValue)]
    [InlineData(int.MinValue)]
    public void Whatever_a_profile_says_its_player_comes_to_the_menu(int extreme)
    {
        using var folder = new TemporaryFolder();
        using (var player = new Player(folder.Path))
        {
            var data = player.Data;
            data.Cash = data.Gold =
                data.Diamond = data.Experience = data.Level = data.MedKit = data.Kills = data.HeadShots = data.GamesPlayed = data.Victories = extreme;
            data.CountryId = data.DayCount = data.DbMaxDayCount = data.FreeGunUpgrade = extreme;
            data.equipedPrimaryGunId = data.equipedSecondaryGunId = extreme;
            data.upgradeLevel.AddOrUpdate(4, extreme);
            data.Unlockgun.customList.Add(extreme);
            (data.gameSettings.mouseSensitivity, data.gameSettings.musicVolume) = (float.NaN, extreme);
            (data.gameSettings.regionCode, data.playerName) = ((CloudRegionCode)extreme, new('W', 3000));
            player.Store.SaveGameData(true);
            player.World.Preferences.Set(LevelupgradePopup.NewLevelPreference, extreme);
        }
        using var visit = Visit.Menu(folder.Path);
        visit.World.Run(1);
        Assert.True(visit.Sees("MainMenu"));
    }
}
