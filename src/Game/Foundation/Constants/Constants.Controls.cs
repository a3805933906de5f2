namespace Ferrowind;

public static partial class Constants
{
    public const string JumpString = "Jump", CnCamNavHorizontalInputString = "CnCamNavHorizontal", CnCamNavVerticalInputString = "CnCamNavVertical",
        CnHorizontalInputString = "CnHorizontal", CnHorizontal1InputString = "CnHorizontal1", CnVerticalInputString = "CnVertical",
        CnVertical1InputString = "CnVertical1", CnFireInputString = "CnFire", CnRFireInputString = "CnRFire", CnAimInputString = "CnAim",
        CnAim1InputString = "CnAim1", CnReloadInputString = "CnReload", CnCycleWeaponInputString = "CnCycleWeapons",
        CnThrowGrenadeInputString = "CnThrowGrenade", CnThrowFlashInputString = "CnThrowFlash", CnThrowSmokeInputString = "CnThrowSmoke",
        CnThrowSoundwaveInputString = "CnThrowSoundwave";
}
