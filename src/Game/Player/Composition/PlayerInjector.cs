namespace Ferrowind;

/// Gives a player the rules of the mode, and the human the views of his death.
public sealed class PlayerInjector : Component
{
    public PlayerManager player = null!;

    protected override void OnStart()
    {
        player.playerAbilityParameters = GameModeManager.Instance is null or { GameMode: GameMode.None } ? new SimplePlayerAbilityParameters() : new GameModePlayerAbilityParameters();
        player.actionToPerformFromInjector = () => player.setDeadEffectCameraCommand = new DeadEffectCameraModeCommand();
    }
}
