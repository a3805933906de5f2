namespace Ferrowind;

/// Leaves a view in which the weapon just taken can't be used.
public sealed class CameraModeResolverCommand : ICommand
{
    public void Execute()
    {
        if (GameManager.Instance is not { LocalPlayer: { } player } match || CameraManager.Instance is not { } cameras || !player.IsAlive()) return;
        var (weapons, mode) = (player.weaponManager, cameras.cameraMode);
        if (weapons.currentWeaponId < 0 || weapons.SupportsCameraMode(weapons.currentWeaponId, mode)) return;
        do mode = cameras.GetNextPossibleCameraMode(mode);
        while (mode != cameras.cameraMode && !weapons.SupportsCameraMode(weapons.currentWeaponId, mode));
        match.SetCameraMode(mode, checkSupport: false);
        cameras.SetUndoCommand(null);
        player.inputTrigger.StopAimer();
    }
}
