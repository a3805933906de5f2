namespace Ferrowind;

/// A weapon in the hands of a body, which plays what the weapon does. While it reloads, the left hand carries the magazine.
public sealed class BodyHold(WeaponKind kind) : WeaponHold(kind)
{
    const int ChestLayer = 1;
    const float SpeedCompensator = 0.1f, MagazineInGunAt = 0.7f, SecondsOfShot = 0.2f;

    static readonly int loadOnceSpeed = Animator.Id("reloadOnceAnimationSpeed"), loadEndSpeed = Animator.Id("reloadEndAnimationSpeed");
    static readonly int aims = Animator.Id("ChestLayer.trooperAim"), fires = Animator.Id("ChestLayer.trooperFire");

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
        isShown = true;
        if (inLeftHand != null) inLeftHand.Active = true;
    }

    public override void Disappear()
    {
        ResetGunClipPosition();
        TakeInRightHand();
        Body?.SetFloat(Constants.FireAnimationSpeedId, 1); // the next weapon may not say how fast it moves
        Body?.SetFloat(Constants.ReloadAnimationSpeedId, 1);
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
        if (Body?.aimIk is { } aim)
            aim.leftGrip = Kind is Firearm && path == BodyControllers.RiflePath ? LeftGrip.Of(Kind.properties.weaponId, Kind.World.Assets) : default;
    }

    public override void Signal(string trigger) => Body?.SetTrigger(trigger);
    public override void TakeBack(string trigger) => Body?.SetBool(Animator.Id(trigger), false);

    public override float Fire(string clip, float speed, string trigger = Constants.ShootTrigger)
    {
        Body?.SetFloat(Constants.FireAnimationSpeedId, speed - SpeedCompensator);
        Body?.SetTrigger(trigger);
        return SecondsOfShot;
    }

    public override float SecondsOf(string clip, float speed, float secondsInHands) => secondsInHands;

    public override float Load(string clip, float speed, float secondsInHands, string trigger = Constants.ReloadTrigger)
    {
        int parameter = trigger switch { "ReloadOnce" => loadOnceSpeed, "ReloadEnd" => loadEndSpeed, _ => Constants.ReloadAnimationSpeedId };
        float length = BodyControllers.LengthOf(trigger, Kind.BodyController, Kind.World.Assets);
        Body?.SetFloat(parameter, length > 0 ? length / secondsInHands : speed - SpeedCompensator);
        Body?.SetTrigger(trigger);
        if (magazineInHand != null)
        {
            Kind.InvokeActionCancelOnDestroy(SetGunClipPosition, secondsInHands * Kind.CarriedFrom);
            Kind.InvokeActionCancelOnDestroy(ResetGunClipPosition, secondsInHands * MagazineInGunAt);
        }
        return secondsInHands;
    }

    /// While the right hand throws something, the left one keeps the gun. What isn't held with both hands is out of sight.
    void Show(bool shown)
    {
        if (shown == isShown) return;
        isShown = shown;
        if (model == null || model == inLeftHand) return;
        if (shown) TakeInRightHand();
        else if (inLeftHand == null && HasBothHandsOnGun && Body?.leftHandWeapons is { } hand) model.Transform.SetParent(hand.Transform, keepWorld: true);
        else model.Active = false;
    }

    bool HasBothHandsOnGun => Kind is Firearm && Body?.animator.State(ChestLayer) is { } state && (state == aims || state == fires);

    void TakeInRightHand()
    {
        if (model == null || model == inLeftHand) return;
        model.Active = true;
        if (model.Transform.Parent == Kind.Transform) return;
        model.Transform.SetParent(Kind.Transform, keepWorld: false);
        (model.Transform.LocalPosition, model.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
    }

    void SetGunClipPosition() => ShowMagazine(inHand: true);
    void ResetGunClipPosition() => ShowMagazine(inHand: false);

    void ShowMagazine(bool inHand)
    {
        if (magazine != null) magazine.Active = !inHand;
        if (magazineInHand != null) magazineInHand.Active = inHand && Kind.Object.ActiveInHierarchy;
    }
}
