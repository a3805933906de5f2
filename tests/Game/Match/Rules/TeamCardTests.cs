namespace Ferrowind.Tests;

public sealed class TeamCardTests
{
    static TeamManager Teams => TeamManager.Instance!;

    /// The kill is seen, and the killer's own count arrives: either may be first, and lines may lose what is seen.
    [Theory]
    [InlineData("see count see count", 2)]
    [InlineData("count see see count", 2)]
    [InlineData("see see count count", 2)]
    [InlineData("count count see", 2)]
    [InlineData("see told count", 1)]
    [InlineData("count told see", 1)]
    [InlineData("see see", 2)]
    public void A_kill_counts_once_for_the_team(string news, int cards)
    {
        using var match = Play.Match(mode: GameMode.TeamdeathMatch).InPeace().Begin();
        match.Run(2);
        match.Do(() =>
        {
            var killer = MatchRun.Manager.playerList.Values.First(player => player != MatchRun.Me);
            var team = Teams.GetTeam(killer.playerId.TeamId)!;
            (int Own, int Others) shown = default;
            Teams.cardsChanged += (own, others) => shown = (own, others);
            foreach (string one in news.Split(' ')) switch (one)
            {
                case "see": Teams.TeamPlayerDied(killer); break;
                case "count": killer.ReceiveKillCount(killer.playerMissionProgress.NoOfKills + 1); break;
                default: Teams.ReceivedTeamCards(team.TeamId, 1); break;
            }
            Assert.Equal(cards, team.TeamCards);
            Assert.Equal(cards, team.aalocalPlayerNiRoomChe ? shown.Own : shown.Others);
        });
    }
}
