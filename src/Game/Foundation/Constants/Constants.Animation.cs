namespace Ferrowind;

public static partial class Constants
{
    public const string DeadTrigger = "Dead", ShootTrigger = "Shoot", FireTrigger = "Fire", Hit1Trigger = "hit1", Hit2Trigger = "hit2",
        GrenadeThrowTrigger = "GT", AimTrigger = "Aim", ReloadTrigger = "Reload", IdleTrigger = "Idle", XFloat = "hor", YFloat = "ver",
        LocomotionTrigger = "Locomotion", WinAnimationTrigger = "Win";

    public static readonly int YFloatId = Animator.Id(YFloat), XFloatId = Animator.Id(XFloat), SpeedId = Animator.Id("speed"),
        FireAnimationSpeedId = Animator.Id("fireAnimationSpeed"), ReloadAnimationSpeedId = Animator.Id("reloadAnimationSpeed");
}
