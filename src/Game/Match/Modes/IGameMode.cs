namespace Ferrowind;

/// The rule set of one mode.
public interface IGameMode
{
    /// Runs when the round's countdown reaches zero.
    Action? RoundTimeEndAction { get; set; }

    /// The display's countdown: seconds, and what to run at its end.
    Action<float, Action?>? StartingRoundTime { get; set; }

    /// The display's respawn panel: how to respawn, and whether one may.
    Action<Action, bool>? LocalPlayerDied { get; set; }

    bool IsRespawnable { get; set; }
    bool CanPlayerOpenGate { get; set; }

    /// In minutes.
    float RoundTime { get; set; }
    float DamageMultiplier { get; set; }
    ICommand? roundTimeEndCommand { get; set; }

    void StartRoundTime();
    void StartRoundTime(int seconds);
    void EndRoundTime();
    float GetApplicableDamage(float damageValue);
    void OnLocalPlayerDiedInGame();
    void OnRoundTimeChanged(int roundTime);
}
