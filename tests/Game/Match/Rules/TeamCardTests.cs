namespace Ferrowind.Tests;

public sealed class TeamCardTests
{
    static TeamManager Teams => TeamManager.Instance!;

    [Fact]
    public void A_team_has_the_kills_of_its_members_and_cards_of_its_own()
    {
        using var match = Play.Match(mode: GameMode.TeamdeathMatch).InPeace().Begin();
        match.Run(2);
        match.Do(() =>
        {
            var (killer, victim) = (MatchRun.Manager.playerList.Values.First(player => player != MatchRun.Me), MatchRun.Me);
            var team = Teams.GetTeam(killer.playerId.TeamId)!;
            (int Own, int Others) shown = default;
            Teams.cardsChanged += (own, others) => shown = (own, others);
            killer.YouKilledEnemy(victim.Transform, isHeadShot: false);
            Assert.Equal(1, team.TeamCards);
            Teams.TeamPlayerDied(killer);
            Assert.Equal(2, team.TeamCards);
            Assert.Equal(2, team.aalocalPlayerNiRoomChe ? shown.Own : shown.Others);
            Teams.ReceivedTeamCards(team.TeamId, 4);
            Assert.Equal(4, team.TeamCards);
            foreach (int counted in new[] { 4, 1 }) // at first it may only not have heard of the latest kills
            {
                Teams.ReceivedTeamCards(team.TeamId, 0);
                Assert.Equal(counted, team.TeamCards);
            }
            Teams.ResetTeamCards();
        });
    }

    /// As he does who was there before a late comer, and whose team is told after his kills.
    [Fact]
    public void A_player_brings_his_kills_to_the_score_that_shows()
    {
        using var match = Play.Match(mode: GameMode.TeamdeathMatch).InPeace().Begin();
        match.Run(2);
        match.Do(() =>
        {
            var rival = MatchRun.Manager.playerList.Values.First(player => !player.isTeamMate && player != MatchRun.Me);
            rival.YouKilledEnemy(MatchRun.Me.Transform, isHeadShot: false);
            Teams.PlayerJoinedTeam(MatchRun.Me.playerId.TeamId, rival);
            var hud = InGamePlayUi.Instance;
            Assert.Equal(("1", "0"), (hud.blueTeamPoint.Value, hud.redTeamPoint.Value));
        });
    }
}
