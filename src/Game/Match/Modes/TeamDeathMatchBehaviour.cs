/*
 * Hands joining and leaving players to the TeamManager, which keeps the teams, and judges shots by
 * team ids alone.
 */
namespace Ferrowind;

/// Two teams; shots at one's own do nothing.
public class TeamDeathMatchBehaviour : DeathMatchBehaviour
{
    public TeamDeathMatchBehaviour() => (HasTeams, IsFriendlyFireOn) = (true, false);

    public override void PlayerJoined(PlayerManager player) => TeamManager.Instance?.PlayerJoinedTeamDeathMatch(player);
    public override void PlayerJoinedTeam(int teamId, PlayerManager player) => TeamManager.Instance?.PlayerJoinedTeam(teamId, player);
    public override void PlayerLeft(PlayerManager player) => TeamManager.Instance?.PlayerLeft(player);

    /// <summary>
    /// With friendly fire off, 1 against 2 may fire; 1 against 1 may not, nor may anyone while
    /// either id is still 0.
    /// </summary>
    public override bool CanFire(int myTeamId, int otherPlayerTeamId) =>
        IsFriendlyFireOn || myTeamId != 0 && otherPlayerTeamId != 0 && myTeamId != otherPlayerTeamId;
}
