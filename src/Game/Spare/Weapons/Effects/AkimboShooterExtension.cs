/*
 * Shows or hides the laser drawers of both pistols, and passes over one that is missing.
 */
namespace Ferrowind;

public sealed partial class AkimboShooterExtension
{
    public void EnableLines(bool isEnable)
    {
        if (rightPistolLaserDrawer != null) rightPistolLaserDrawer.Object.Active = isEnable;
        if (leftPistolLaserDrawer != null) leftPistolLaserDrawer.Object.Active = isEnable;
    }
}
