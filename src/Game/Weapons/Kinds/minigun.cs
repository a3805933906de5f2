namespace Ferrowind;

/// Its barrels turn as long as it is held ready. Their whine rises with the first aim, and stays.
public class minigun : Firearm
{
    const float FullSpeed = 600, SpinUp = 2, DegreesPerSpeed = 2, LowPitch = 0.3f;

    Transform? barrels;
    float speed, pitch, wantedPitch;

    /// From which on the motor is heard.
    protected virtual float AudibleSpeed => 40;
    protected virtual bool Spins => true;

    string Motor => properties.plan.sounds.GetValueOrDefault("servosound", "");

    public override void SetReferences(GunData gun)
    {
        base.SetReferences(gun);
        barrels = gun.Part("barrels");
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        wantedPitch = LowPitch;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        (speed, pitch) = (0, 0);
        AudioManager.Instance.Live()?.StopAudio(Motor);
    }

    protected override void Step()
    {
        if (!Retract) Turn();
        Hum();
        base.Step();
    }

    void Turn()
    {
        if (IsAiming) wantedPitch = 1;
        else if (!Spins) wantedPitch = LowPitch;
        float share = SpinUp * Time.Delta;
        speed = FastImplementations.Lerp(speed, Spins ? FullSpeed : 0, share);
        pitch = FastImplementations.Lerp(pitch, wantedPitch, share);
        if (barrels != null) barrels.LocalRotation *= Orientation.FromAngles(new(0, 0, DegreesPerSpeed * speed * Time.Delta));
    }

    void Hum()
    {
        if (AudioManager.Instance.Live() is not { } audio) return;
        if (speed < AudibleSpeed)
        {
            audio.StopAudio(Motor);
            return;
        }
        audio.PlaySFXIfNotPlaying(Motor, Transform, NearSound);
        audio.ChangePitch(Motor, pitch);
    }
}

/// Too heavy to fire from the hip.
public sealed class minigunThirdPerson : minigun
{
    protected override float AudibleSpeed => 10;
    protected override bool Spins => IsAiming;

    public override void fire()
    {
        if (IsAiming || !Acts) base.fire();
    }
}
