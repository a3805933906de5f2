namespace Ferrowind;

/// Gives a player the rules of the mode, and the human the views for aiming and dying.
public sealed class PlayerInjector : Component
{
    public PlayerManager player = null!;

    protected override void OnStart()
    {
        player.playerAbilityParameters = GameModeManager.Instance is null or { GameMode: GameMode.None }
            ? new SimplePlayerAbilityParameters() : new GameModePlayerAbilityParameters();
        player.weaponManager.cameraModeResolverCommand = new CameraModeResolverCommand();
        if (player.Object.GetBelow<PlayerCollisionResponse>() is { } reach)
        {
            var guns = new WeaponPickUpCollisionResponse(player);
            reach.collisionResponse = guns;
            player.weaponManager.onYouPickedUpWeaponOf += guns.OnWeaponPickedUpOf;
        }
        player.actionToPerformFromInjector = () =>
        {
            player.setDeadEffectCameraCommand = new DeadEffectCameraModeCommand();
            player.inputTrigger.aimWeaponCameraCommand = new AimWeaponCameraModeCommand();
            player.inputTrigger.aimerStoppedEvent += () => CameraManager.Instance?.UndoCameraMode();
        };
    }
}
