namespace Ferrowind;

/// A weapon in the hands of a body, which plays what the weapon does. While it reloads, the left hand carries the magazine.
public sealed class BodyHold(WeaponKind kind) : WeaponHold(kind)
{
    const float SpeedCompensator = 0.1f, MagazineInGunAt = 0.7f, SecondsOfShot = 0.2f;

    static readonly int loadOnceSpeed = Animator.Id("reloadOnceAnimationSpeed"), loadEndSpeed = Animator.Id("reloadEndAnimationSpeed");

    SceneObject? model, inLeftHand, magazine, magazineInHand;
    bool isShown = true;

    ThirdPersonAnimationController? Body => Kind.player.playerViewManager.thirdPersonAnimationController.Live();

    public override bool CarriesLoad => magazineInHand is { Active: true };

    public override void Take(GunData gun)
    {
        model = gun.Object;
        magazine = gun.Part(Kind.CarriedPart).Live()?.Object;
        if (magazine == null || Body?.leftHandWeapons is not { } hand) return;
        magazineInHand = magazine.Copy(parent: hand.Transform);
        (magazineInHand.Transform.LocalPosition, magazineInHand.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        ResetGunClipPosition();
    }

    public override SceneObject? PutIntoLeftHand(Transform? part)
    {
        if (part == null || Body?.leftHandWeapons is not { } hand) return null;
        part.SetParent(hand.Transform, keepWorld: false);
        (part.LocalPosition, part.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        return inLeftHand = part.Object;
    }

    public override void Appear()
    {
        ResetGunClipPosition();
        ChangeAnimation();
        Show(Kind.Stance != HoldPose.Retracted);
        if (inLeftHand != null) inLeftHand.Active = isShown;
    }

    public override void Disappear()
    {
        ResetGunClipPosition();
        if (inLeftHand != null) inLeftHand.Active = false;
    }

    public override void Move(HoldPose pose)
    {
        Show(pose != HoldPose.Retracted);
        if (Body?.aimIk is { } aim) aim.isLowered = pose == HoldPose.Lowered;
    }

    /// Each way of holding a weapon has its own moves.
    void ChangeAnimation()
    {
        if (Kind.BodyController is not { } hold) return;
        string path = BodyControllers.PathOf(hold, Kind.properties.plan.bodyClips);
        if (Kind.World.Assets.Load<AnimatorController>(path) is { } moves) Body?.SetRuntimeAnimatorController(moves);
        if (Body?.aimIk is { } aim) aim.leftGrip = Kind is Firearm && path == BodyControllers.RiflePath ? LeftGrip.Of(Kind.properties.weaponId, Kind.World.Assets) : default;
    }

    public override void Signal(string trigger) => Body?.SetTrigger(trigger);
    public override void TakeBack(string trigger) => Body?.SetBool(Animator.Id(trigger), false);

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
            Kind.InvokeActionCancelOnDestroy(SetGunClipPosition, secondsInHands * Kind.CarriedFrom);
            Kind.InvokeActionCancelOnDestroy(ResetGunClipPosition, secondsInHands * MagazineInGunAt);
        }
        return secondsInHands;
    }

    /// The hands are empty while they throw something.
    void Show(bool shown)
    {
        if (shown == isShown) return;
        isShown = shown;
        if (model != null) model.Active = shown;
        if (inLeftHand != null) inLeftHand.Active = shown;
    }

    void SetGunClipPosition() => ShowMagazine(inHand: true);
    void ResetGunClipPosition() => ShowMagazine(inHand: false);

    void ShowMagazine(bool inHand)
    {
        if (magazine != null) magazine.Active = !inHand;
        if (magazineInHand != null) magazineInHand.Active = inHand && Kind.Object.ActiveInHierarchy;
    }
}
