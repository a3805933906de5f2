namespace Ferrowind;

public sealed partial class TeamManager
{
    /// One more for the team of this player, beside what its members count themselves.
    public void TeamPlayerDied(PlayerManager player) => GetTeam(player.playerId.TeamId)?.AddCard();

    // The players of the winning and of the losing team
    public List<PlayerManager> JiteliTeamNaPlayerNuListApo() => [.. Winner.PlayerList];
    public List<PlayerManager> HareliTeamNaPlayerNuListApo() => [.. Loser.PlayerList];
}
