namespace Ferrowind;

/// Tries out a player by key: F fires, R reloads, D kills him if that is allowed, F2 begins a new round. No soldier carries it.
public sealed class BasicInputExample : Component
{
    public PlayerManager playerManager = null!;
    public bool enableDDead;

    protected override void OnFrame()
    {
        if (Input.KeyPressed(Key.F2)) GameManager.Instance?.RpcRestartGame();
        if (!playerManager.IsLocalPlayer()) return;
        if (Input.KeyPressed(Key.F)) playerManager.weaponManager.TriggerWeaponFire();
        if (Input.KeyPressed(Key.R)) playerManager.playerAnimationController.StartReloadingAnimation();
        if (!enableDDead || !Input.KeyPressed(Key.D)) return;
        playerManager.MakePlayerDead(isHeadShot: false);
        playerManager.playerAnimationController.StartDeadAnimation();
    }
}
