namespace Ferrowind.Tests;

public sealed class RoundRewardTests
{
    [Theory]
    [InlineData(1, true, GameMode.DeathMatch, 6, 2, 0, 580, 500, 100, 1)]
    [InlineData(2, false, GameMode.DeathMatch, 0, 0, 0, 280, 400, 80, 1)]
    [InlineData(3, false, GameMode.DeathMatch, 0, 0, 0, 240, 350, 70, 1)]
    [InlineData(5, false, GameMode.DeathMatch, 6, 2, 0, 460, 250, 50, 1)]
    [InlineData(5, false, GameMode.DeathMatch, 6, 2, 3, 520, 250, 50, 1)]
    [InlineData(1, true, GameMode.HardcoreMode, 4, 1, 0, 245, 250, 50, 0)]
    public void A_round_pays_by_place_and_deeds(int place, bool isVictory, GameMode mode, int kills, int headShots, int boosted, float xp, int cash,
        int gold, int diamonds)
    {
        using var player = new Player();
        var deeds = new PlayerManager.PlayerMissionProgressData { NoOfKills = kills, NoOfHeadShots = headShots };
        Assert.Equal(new(xp, cash, gold, diamonds), player.World.Ask(() => RoundReward.Of(place, isVictory, false, deeds, boosted, mode)));
    }

    [Fact]
    public void Both_boosters_count_and_the_winning_team_gets_more_money()
    {
        using var player = new Player();
        var deeds = new PlayerManager.PlayerMissionProgressData { NoOfKills = 6, NoOfHeadShots = 2 };
        var reward = player.World.Ask(() =>
        {
            var profile = DataManager.Instance.Gamedata;
            profile.hasXp150BoostActivated = profile.hasXp200BoostActivated = true;
            return RoundReward.Of(4, false, true, deeds, 0, GameMode.TeamdeathMatch);
        });
        Assert.Equal(new(1380, 350, 70, 1), reward);
    }
}
