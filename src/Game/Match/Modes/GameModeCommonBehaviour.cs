namespace Ferrowind;

/// What all modes share: the clock, and the way from a death to the respawn panel.
public abstract class GameModeCommonBehaviour : IGameMode
{
    const int SecondsPerMinute = 60;

    protected GameModeCommonBehaviour() => RoundTimeEndAction = EndRoundTime;

    public Action? RoundTimeEndAction { get; set; }
    public Action<float, Action?>? StartingRoundTime { get; set; }
    public Action<Action, bool>? LocalPlayerDied { get; set; }
    public bool IsRespawnable { get; set; } = true;
    public bool CanPlayerOpenGate { get; set; }
    public float RoundTime { get; set; }
    public float DamageMultiplier { get; set; } = 1;

    /// Each player belongs to one of two, and they score and win together.
    public bool HasTeams { get; set; }

    /// Of what a round pays.
    public float RewardMultiplier { get; set; } = 1;
    public ICommand? roundTimeEndCommand { get; set; }

    public void StartRoundTime() => StartingRoundTime?.Invoke(RoundTime * SecondsPerMinute, RoundTimeEndAction);
    public void StartRoundTime(int seconds) => StartingRoundTime?.Invoke(seconds, RoundTimeEndAction);
    public void EndRoundTime() => roundTimeEndCommand?.Execute();
    public float GetApplicableDamage(float damageValue) => DamageMultiplier * damageValue;
    public void OnLocalPlayerDiedInGame() => LocalPlayerDied?.Invoke(PlayerRespawn, IsRespawnable);
    public void OnRoundTimeChanged(int roundTime) => RoundTime = roundTime;

    protected virtual void PlayerRespawn()
    {
        if (IsRespawnable) new LocalPlayerRespawnerCommand().Execute();
    }
}
