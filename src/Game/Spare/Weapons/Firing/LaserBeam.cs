namespace Ferrowind;

public sealed partial class LaserBeam
{
    /// The lines of the weapon in hand, if it has any.
    public void EnableLaser(bool isEnable) =>
        playerManager.weaponManager.currentWeapon.Live()?.Object.Get<AkimboShooterExtension>()?.EnableLines(isEnable);
}
