namespace Ferrowind;

/// A weapon in the hands of a body, which plays what the weapon does. While it reloads, the left hand carries the magazine.
public sealed class BodyHold(WeaponKind kind) : WeaponHold(kind)
{
    const float SpeedCompensator = 0.1f, SecondsToMagazineInHand = 0.2f, SecondsToMagazineInGun = 0.7f, SecondsOfShot = 0.2f;

    static readonly int loadOnceSpeed = Animator.Id("reloadOnceAnimationSpeed"), loadEndSpeed = Animator.Id("reloadEndAnimationSpeed");

    SceneObject? magazine, magazineInHand;

    ThirdPersonAnimationController? Body => Kind.player.playerViewManager.thirdPersonAnimationController.Live();

    public override void Take(GunData gun)
    {
        magazine = gun.Part("mag").Live()?.Object;
        if (magazine == null || Body?.leftHandWeapons is not { } hand) return;
        magazineInHand = magazine.Copy(parent: hand.Transform);
        (magazineInHand.Transform.LocalPosition, magazineInHand.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        ResetGunClipPosition();
    }

    public override void Appear()
    {
        ResetGunClipPosition();
        ChangeAnimation();
    }

    public override void Disappear() => ResetGunClipPosition();

    /// Each way of holding a weapon has its own moves.
    void ChangeAnimation()
    {
        string path = BodyControllers.PathOf(Kind.BodyController, Kind.properties.plan.bodyClips);
        if (Kind.World.Assets.Load<AnimatorController>(path) is { } moves) Body?.SetRuntimeAnimatorController(moves);
        if (Body?.aimIk is { } aim) aim.leftGrip = Kind is Firearm && path == BodyControllers.RiflePath ? LeftGrip.Of(Kind.properties.weaponId, Kind.World.Assets) : default;
    }

    public override void Signal(string trigger) => Body?.SetTrigger(trigger);

    public override float Fire(string clip, float speed, string trigger = Constants.ShootTrigger)
    {
        Body?.SetFloat(Constants.FireAnimationSpeedId, speed - SpeedCompensator);
        Body?.SetTrigger(trigger);
        return SecondsOfShot;
    }

    public override float Load(string clip, float speed, float secondsInHands, string trigger = Constants.ReloadTrigger)
    {
        int parameter = trigger switch { "ReloadOnce" => loadOnceSpeed, "ReloadEnd" => loadEndSpeed, _ => Constants.ReloadAnimationSpeedId };
        Body?.SetFloat(parameter, speed - SpeedCompensator);
        Body?.SetTrigger(trigger);
        if (magazineInHand != null)
        {
            Kind.InvokeActionCancelOnDestroy(SetGunClipPosition, secondsInHands * SecondsToMagazineInHand);
            Kind.InvokeActionCancelOnDestroy(ResetGunClipPosition, secondsInHands * SecondsToMagazineInGun);
        }
        return secondsInHands;
    }

    void SetGunClipPosition() => ShowMagazine(inHand: true);
    void ResetGunClipPosition() => ShowMagazine(inHand: false);

    void ShowMagazine(bool inHand)
    {
        if (magazine != null) magazine.Active = !inHand;
        if (magazineInHand != null) magazineInHand.Active = inHand && Kind.Object.ActiveInHierarchy;
    }
}
