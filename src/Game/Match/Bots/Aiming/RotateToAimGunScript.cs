using static Ferrowind.FastImplementations;

namespace Ferrowind;

/// Turns a bot's body and gun towards the enemy, as long as nothing stands between them.
public sealed class RotateToAimGunScript : Component
{
    const float Aligned = 1e-7f, ArmsLength = 3, SecondsToHold = 0.3f;

    public BaseScript myBaseScript = null!;
    public Transform? spineBone;
    public float minDistToAim;

    [NotCopied] Transform? targetTransform;

    bool isEnabled;
    double lastSight = double.NegativeInfinity;

    /// Follows somebody right now, or still looks where he vanished; else the legs say where the body faces.
    public bool IsAiming
    {
        get;
        private set
        {
            field = value;
            // The arms hold the gun, also where nobody sees them.
            if (Body is { } body) body.animator.PosesUnseen = value;
        }
    }

    PlayerManager Player => myBaseScript.playerManager;
    ThirdPersonAnimationController? Body => Player.playerViewManager.thirdPersonAnimationController.Live();
    [field: NotCopied] Pursuit Pursuit => field ??= new(myBaseScript);

    public void SetTargetTransform(Transform? target) => targetTransform = target;
    public void Activate() => isEnabled = true;
    public void Deactivate() => isEnabled = IsAiming = false;

    /// By how many degrees the gun points past a place.
    public float MissedBy(Vector3 place) => myBaseScript.Muzzle is { } barrel ? Angle(barrel.Forward, WayTo(place, barrel)) : float.MaxValue;

    /// Turned to that place, the gun would stand behind a corner, although the eyes see it.
    public bool IsBlocked(Vector3 place)
    {
        if (myBaseScript.Muzzle is not { } barrel) return false;
        float off = Utility.AngleAroundAxis(barrel.Forward, WayTo(place, barrel), Vector3.UnitY) * MathF.PI / 180;
        var muzzle = Transform.Position + Vector3.Transform(barrel.Position - Transform.Position, Quaternion.CreateFromAxisAngle(Vector3.UnitY, off));
        return Physics.CastLine(muzzle, place, BotController.Instance!.SightMask, out _);
    }

    protected override void OnDisable() => IsAiming = false;

    protected override void OnFrame()
    {
        if (!isEnabled || myBaseScript.navigation.IsClimbing || targetTransform == null || spineBone == null || myBaseScript.Muzzle is not { } barrel)
        {
            IsAiming = false;
            return;
        }
        var target = targetTransform.Position;
        if (Vector3.DistanceSquared(spineBone.Position, target) > minDistToAim
            && !Physics.CastLine(barrel.Position, target, BotController.Instance!.SightMask, out _))
        {
            (IsAiming, lastSight) = (true, Time.Now);
            Aim(barrel.Forward, WayTo(target, barrel));
            return;
        }
        Pursuit.Stop();
        IsAiming = Time.Now - lastSight < SecondsToHold;
        if (!IsAiming) Body?.ToVerticalIdentity();
    }

    void Aim(Vector3 barrel, Vector3 towards)
    {
        Body?.AddRotation(Pitch(towards) - Pitch(barrel));
        Pursuit.Watch(targetTransform!.Position - Transform.Position, Time.Delta);
        Turn(Equal(barrel, towards, Aligned) ? 0 : Utility.AngleAroundAxis(barrel, towards, Vector3.UnitY));
    }

    /// In a single step a long frame would swing it past the enemy.
    void Turn(float off)
    {
        int steps = Time.UsualFrames;
        for (int i = 0; i < steps; i++)
        {
            float before = Transform.Angles.Y;
            Player.playerRotation.Live()?.ApplyRotation(off / steps);
            float turned = Utility.ShortestTurn(before, Transform.Angles.Y), further = Pursuit.Turn(off, turned, Time.Delta / steps);
            Transform.Angles += new Vector3(0, further, 0);
            off -= turned + further;
        }
    }

    /// From the muzzle; but the nearer somebody is, the more from the shoulder, since the muzzle may already be beside him.
    Vector3 WayTo(Vector3 place, Transform barrel)
    {
        var shoulder = (spineBone ?? Transform).Position with { Y = barrel.Position.Y };
        float share = Clamp01(Vector3.Distance(shoulder, place) / ArmsLength - 1);
        return GetNormalize(place - Vector3.Lerp(shoulder, barrel.Position, share));
    }

    /// Degrees below the horizon.
    static float Pitch(Vector3 way) => -MathF.Asin(Clamp(way.Y, -1, 1)) * 180 / MathF.PI;
}
