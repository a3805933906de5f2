namespace Ferrowind;

/// Holds the installed rules. Without any, damage counts as it is and everything is allowed.
public sealed class GameModeBehaviourContext
{
    ITeamMode? teamGameModeBehaviour;

    /// Raised each time that rules are installed.
    public event Action? gameModeInitialized;

    public IGameMode? gameModeBehaviour { get; private set; }

    public void SetGameModeBehaviour(IGameMode gameModeBehaviour)
    {
        (this.gameModeBehaviour, teamGameModeBehaviour) = (gameModeBehaviour, gameModeBehaviour as ITeamMode);
        gameModeInitialized?.Invoke();
    }

    public void StartRoundTime() => gameModeBehaviour?.StartRoundTime();
    public void StartRoundTime(int seconds) => gameModeBehaviour?.StartRoundTime(seconds);
    public void EndRoundTime() => gameModeBehaviour?.EndRoundTime();
    public void OnLocalPlayerDiedInGame() => gameModeBehaviour?.OnLocalPlayerDiedInGame();
    public float GetApplicableDamage(float damageValue) => gameModeBehaviour?.GetApplicableDamage(damageValue) ?? damageValue;
    public bool CanOpenGate() => gameModeBehaviour?.CanPlayerOpenGate ?? true;
    public bool IsRespawnable() => gameModeBehaviour?.IsRespawnable ?? true;

    public void PlayerJoined(PlayerManager player) => teamGameModeBehaviour?.PlayerJoined(player);
    public void PlayerJoinedTeam(int teamId, PlayerManager player) => teamGameModeBehaviour?.PlayerJoinedTeam(teamId, player);
    public void PlayerLeft(PlayerManager player) => teamGameModeBehaviour?.PlayerLeft(player);
    public bool IsFriendlyFireOn() => teamGameModeBehaviour?.IsFriendlyFireOn ?? true;
    public bool CanFire(int myTeamId, int otherPlayerTeamId) => teamGameModeBehaviour?.CanFire(myTeamId, otherPlayerTeamId) ?? true;
}
