namespace Ferrowind;

/// A pistol in each hand, which fire in turn.
public class akimboShooter : Firearm
{
    Transform? muzzle1, muzzle2, shellPos1, shellPos2;
    bool fireleft;

    public override string BodyController => "dualPistols";
    protected override (float, float) SinksWithin => BothHands;

    public override void SetReferences(GunData gun)
    {
        base.SetReferences(gun);
        (muzzle1, muzzle2) = (gun.Part("muzzle"), gun.Part("muzzle_L"));
        (shellPos1, shellPos2) = (gun.Part("eject"), gun.Part("eject_L"));
        Hold.PutIntoLeftHand(gun.Part("second"));
        if (Weapons.IsLocalPlayer())
            Object.Add<AkimboShooterExtension>(lasers => (lasers.weaponProperties, lasers.rightMuzzle, lasers.leftMuzzle) = (properties, muzzle1, muzzle2));
    }

    protected override void FireExecution()
    {
        (Muzzle, shellPos) = fireleft ? (muzzle2 ?? muzzle1, shellPos2) : (muzzle1, shellPos1);
        if (!fireleft) Jolt();
        base.FireExecution();
        fireleft = !fireleft;
    }

    protected override float FireAnimation() =>
        fireleft ? Hold.Fire("fp_fire_left", FireSpeed, Constants.Hit2Trigger) : Hold.Fire("fp_fire_right", FireSpeed, Constants.Hit1Trigger);
}

public sealed class akimboShooterThirdPerson : akimboShooter;
