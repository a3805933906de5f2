namespace Ferrowind;

/// A weapon in the hands of a body, which plays what the weapon does. While it reloads, the left hand carries the magazine.
public sealed class BodyHold(WeaponKind kind) : WeaponHold(kind)
{
    const float SpeedCompensator = 0.1f, SecondsToMagazineInHand = 0.2f, SecondsToMagazineInGun = 0.7f;

    SceneObject? magazine, magazineInHand;
    double freeAt;

    ThirdPersonAnimationController? Body => Kind.player.playerViewManager.thirdPersonAnimationController.Live();

    public override bool IsBusy => Kind.World.Time.Now < freeAt;

    public override void Take(GunData gun)
    {
        magazine = gun.Part("mag").Live()?.Object;
        if (magazine == null || Body?.leftHandWeapons is not { } hand) return;
        magazineInHand = magazine.Copy(parent: hand.Transform);
        (magazineInHand.Transform.LocalPosition, magazineInHand.Transform.LocalRotation) = (Vector3.Zero, Quaternion.Identity);
        ShowMagazine(inHand: false);
    }

    public override void Appear() => ShowMagazine(inHand: false);

    public override void Disappear()
    {
        ShowMagazine(inHand: false);
        Body?.SetFloat(Constants.ReloadAnimationSpeedId, 1);
        Body?.SetFloat(Constants.FireAnimationSpeedId, 1);
    }

    public override void Fire(string clip, float speed)
    {
        freeAt = Kind.World.Time.Now + Kind.properties.plan.fireInterval;
        Body?.SetFloat(Constants.FireAnimationSpeedId, speed - SpeedCompensator);
        Body?.SetTrigger(Constants.ShootTrigger);
    }

    public override float Reload(string clip, float speed, float secondsInHands)
    {
        Body?.SetFloat(Constants.ReloadAnimationSpeedId, 1 / secondsInHands - SpeedCompensator);
        Body?.SetTrigger(Constants.ReloadTrigger);
        Kind.InvokeActionCancelOnDestroy(() => ShowMagazine(inHand: true), secondsInHands * SecondsToMagazineInHand);
        Kind.InvokeActionCancelOnDestroy(() => ShowMagazine(inHand: false), secondsInHands * SecondsToMagazineInGun);
        return secondsInHands;
    }

    void ShowMagazine(bool inHand)
    {
        if (magazine != null) magazine.Active = !inHand;
        if (magazineInHand != null) magazineInHand.Active = inHand && Kind.Object.ActiveInHierarchy;
    }
}
