namespace Ferrowind;

/// Everybody against everybody.
public class DeathMatchBehaviour : GameModeCommonBehaviour, ITeamMode
{
    public bool IsFriendlyFireOn { get; set; } = true;

    public virtual void PlayerJoined(PlayerManager player) => TeamManager.Instance?.PlayerJoinedDeathMatch(player);
    public virtual void PlayerJoinedTeam(int teamId, PlayerManager player) { }
    public virtual void PlayerLeft(PlayerManager player) { }
    public virtual bool CanFire(int myTeamId, int otherPlayerTeamId) => IsFriendlyFireOn;
}
