/*
 * Links outside listeners to the current game mode and passes round questions to its context.
 */
namespace Ferrowind;

public sealed partial class GameModeManager
{
    /// Tells of a mode without choosing it.
    public void OnGameModeChanged(GameMode gameMode) => gameModeChanged?.Invoke(gameMode);

    public void RegisterMethods(Action<float, Action?> startRoundTimeAction, Action<Action, bool> localPlayerDiedAction)
    {
        // Without a mode nothing is registered, so a mode must be set before this call.
        if (gameModeBehaviourContext.gameModeBehaviour is not { } mode) return;
        // Handlers are added, so registering twice calls them twice.
        mode.LocalPlayerDied += localPlayerDiedAction;
        mode.StartingRoundTime += startRoundTimeAction;
    }

    public void EndRoundBeforeTimeCompletion() => gameModeBehaviourContext.EndRoundTime();
    public bool IsFriendlyFireOn() => gameModeBehaviourContext.IsFriendlyFireOn();
}
