namespace Ferrowind.Tests;

public sealed class TeamTests
{
    [Fact]
    public void Eight_players_make_two_even_teams_that_hurt_only_each_other()
    {
        using var match = Play.Match(mode: GameMode.TeamdeathMatch).Begin();
        match.Do(() =>
        {
            var (one, two) = (TeamManager.Instance!.teamOne, TeamManager.Instance.teamTwo);
            Assert.Equal((4, 4), (one.NoOfPlayers, two.NoOfPlayers));
            var me = MatchRun.Me;
            var mine = me.playerId.TeamId == one.TeamId ? one : two;
            foreach (var other in MatchRun.Manager.playerList.Values.Where(player => player != me))
            {
                bool isFriend = mine.PlayerList.Contains(other);
                Assert.Equal(isFriend, other.isTeamMate);
                Assert.Equal(!isFriend, me.playerAbilityParameters.CanFire(me, other));
                Assert.Equal(isFriend, TeamManager.Instance.ShuPlayerLocalPlayerNiRoomMaChe(other));
            }
        });
    }

    [Theory]
    [InlineData(3, 3, 1)] // a tie goes to team one
    [InlineData(2, 5, 2)]
    [InlineData(5, 2, 1)]
    public void The_team_with_more_kills_wins(int scoreOfOne, int scoreOfTwo, int winner)
    {
        using var match = Play.Match(mode: GameMode.TeamdeathMatch).Begin();
        match.Do(() =>
        {
            var teams = TeamManager.Instance!;
            teams.teamOne.PlayerList[0].playerMissionProgress.NoOfKills = scoreOfOne;
            teams.teamTwo.PlayerList[1].playerMissionProgress.NoOfKills = scoreOfTwo;
            Assert.Equal(winner, teams.JiteliTeamNuIdApo());
            Assert.Equal(3 - winner, teams.HareliTeamNuIdApo());
            Assert.Equal(MatchRun.Me.playerId.TeamId == winner, teams.ShuMariTeamJitiGai());
        });
    }

    /// The score comes first, and then each member's part of it.
    [Fact]
    public void Who_comes_late_counts_no_kill_twice()
    {
        using var match = Play.Match(mode: GameMode.TeamdeathMatch).Begin();
        match.Do(() =>
        {
            var team = TeamManager.Instance!.teamOne;
            var (first, second) = (team.PlayerList[0].playerMissionProgress, team.PlayerList[1].playerMissionProgress);
            team.HearCards(16);
            (first.NoOfKills, second.NoOfKills) = (8, 7);
            Assert.Equal(16, team.TeamCards); // one of them has left
            second.NoOfKills++;
            Assert.Equal(17, team.TeamCards);
        });
    }
}
