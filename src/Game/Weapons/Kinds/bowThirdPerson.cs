namespace Ferrowind;

/// Held in the left hand; its limbs and string bend as they do before the player's own eyes.
public sealed partial class bowThirdPerson : bow
{
    const string Loose = "fp_fire";

    GunData gun = null!;
    ClipPlayer limbs = null!;

    public override string BodyController => "bow";

    public override void SetReferences(GunData gun)
    {
        base.SetReferences(gun);
        Hold.PutIntoLeftHand(gun.Transform);
        (this.gun, limbs) = (gun, gun.Object.Add<ClipPlayer>());
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        Slacken();
    }

    protected override void Draw(bool aims)
    {
        base.Draw(aims);
        limbs.Play(gun.Clip(aims ? "fp_aim" : "fp_unaim"));
    }

    protected override void FireExecution()
    {
        base.FireExecution();
        limbs.Play(gun.Clip(Loose));
    }

    protected override void Slacken()
    {
        base.Slacken();
        if (gun.Clip(Loose) is not { } loose) return;
        limbs.Play(loose);
        limbs[loose].NormalizedTime = 1;
        limbs.Sample();
        limbs.Stop();
    }
}
