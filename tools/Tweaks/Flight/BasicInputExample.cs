namespace Ferrowind.Tools;

/// Tries out the player while one looks at him from outside: F fires, R reloads, D kills him if that is allowed, F2 begins a new round.
public sealed class BasicInputExample : Component
{
    public bool enableDDead = true;

    protected override void OnFrame()
    {
        if (Input.KeyPressed(Key.F2)) GameManager.Instance?.RpcRestartGame();
        if (GameManager.Instance?.LocalPlayer is not { } playerManager || !playerManager.IsAlive()) return;
        if (Input.KeyPressed(Key.F)) playerManager.weaponManager.TriggerWeaponFire();
        if (Input.KeyPressed(Key.R)) playerManager.playerAnimationController.StartReloadingAnimation();
        if (!enableDDead || !Input.KeyPressed(Key.D)) return;
        playerManager.MakePlayerDead(isHeadShot: false);
        playerManager.playerAnimationController.StartDeadAnimation();
    }
}
