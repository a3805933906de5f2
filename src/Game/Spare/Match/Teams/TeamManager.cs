namespace Ferrowind;

public sealed partial class TeamManager
{
    /// One more for the team of this player, beside what its members count themselves.
    public void TeamPlayerDied(PlayerManager player) => GetTeam(player.playerId.TeamId)?.AddCard();

    // The ids of the winning and of the losing team
    public int JiteliTeamNuIdApo() => Winner.TeamId;
    public int HareliTeamNuIdApo() => Loser.TeamId;
}
