namespace Ferrowind;

/// A mode that places players into teams.
public interface ITeamMode : IGameMode
{
    bool IsFriendlyFireOn { get; set; }

    void PlayerJoined(PlayerManager player);
    void PlayerJoinedTeam(int teamId, PlayerManager player);
    void PlayerLeft(PlayerManager player);
    bool CanFire(int myTeamId, int otherPlayerTeamId);
}
