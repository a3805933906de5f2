namespace Ferrowind;

public static partial class Constants
{
    public const string DeadTrigger = "Dead", WinAnimationTrigger = "Win", ShootTrigger = "Shoot", FireTrigger = "Fire", Hit1Trigger = "hit1",
        Hit2Trigger = "hit2", GrenadeThrowTrigger = "GT", LocomotionTrigger = "Locomotion", AimTrigger = "Aim", EmptyTrigger = "Empty",
        ReloadTrigger = "Reload", IdleTrigger = "Idle", AngleFloat = "Angle", XFloat = "hor", YFloat = "ver", DNumInt = "DNum";

    public const string MinimapStateInt = "state", MinimapShowInt = "show", MinimapTypeInt = "Type", MinimapOpenBool = "Open";

    public static readonly int YFloatId = Animator.Id(YFloat), XFloatId = Animator.Id(XFloat), SpeedId = Animator.Id("speed"),
        FireAnimationSpeedId = Animator.Id("fireAnimationSpeed"), ReloadAnimationSpeedId = Animator.Id("reloadAnimationSpeed");
}
