namespace Ferrowind;

/// Points a body's upper half where its player looks. Back, head and arms share the turn; the steps of the legs hardly shake it.
public sealed class BodyAim : Component
{
    const float SpineShare = 0.15f, ChestShare = 0.2f, HeadShare = 0.35f, Steadiness = 0.85f, Steepest = 70;
    const float FlinchBack = -12, FlinchAside = 14, FlinchesPerSecond = 4, LoweredPitch = 38, LoweringsPerSecond = 4;

    public Animator animator = null!;

    /// Carries the pitch.
    public Transform aimTargets = null!;
    public Transform hips = null!, spine = null!, chest = null!, head = null!;

    /// Shoulder, elbow and hand.
    public Transform[] leftArm = [], rightArm = [];

    public Transform weapon = null!;

    /// How much farther along the weapon the left hand takes hold.
    public Vector3 leftGrip;

    /// How the hips stand in the rest pose, seen from the body.
    public Quaternion uprightHips;

    /// The weapon points lower than its owner looks.
    public bool isLowered;

    float flinch, side = 1, lowered;

    /// Shows that a hit hurts, one shoulder after the other.
    public void Flinch() => (flinch, side) = (1, -side);

    /// What befell him while nobody saw it is over.
    protected override void OnEnable() => (flinch, lowered) = (0, isLowered ? 1 : 0);

    protected override void OnLateFrame()
    {
        flinch = MathF.Max(0, flinch - Time.Delta * FlinchesPerSecond);
        lowered = Math.Clamp(isLowered ? 1 : 0, lowered - Time.Delta * LoweringsPerSecond, lowered + Time.Delta * LoweringsPerSecond);
        if (!animator.IsPosed) return;
        var body = Transform.Rotation;
        var swing = hips.Rotation * Quaternion.Conjugate(body * uprightHips);
        spine.Rotation = Quaternion.Slerp(Quaternion.Identity, Quaternion.Conjugate(swing), Steadiness) * spine.Rotation;

        float pitch = Math.Clamp(Utility.ShortestTurn(0, aimTargets.LocalAngles.X), -Steepest, Steepest);
        spine.Rotation = Tilt(pitch * SpineShare) * spine.Rotation;
        float jolt = MathF.Sin(MathF.PI * flinch * flinch); // sooner there than back
        chest.Rotation = Tilt(pitch * ChestShare + FlinchBack * jolt, FlinchAside * side * jolt) * chest.Rotation;
        head.Rotation = Tilt(pitch * HeadShare) * head.Rotation;
        var rest = Tilt(MathF.Min(Steepest, pitch * (1 - SpineShare - ChestShare) + LoweredPitch * lowered));
        var middle = (leftArm[0].Position + rightArm[0].Position) / 2;
        Raise(leftArm, Vector3.Transform(leftGrip * weapon.WorldScale, weapon.Rotation));
        Raise(rightArm, Vector3.Zero);

        Quaternion Tilt(float degrees, float aside = 0) => body * Orientation.FromAngles(new(degrees, aside, 0)) * Quaternion.Conjugate(body);

        // Both hands turn round the same point, so the gun stays in them.
        void Raise(Transform[] arm, Vector3 farther) =>
            Limb.Reach(arm, middle + Vector3.Transform(arm[2].Position + farther - middle, rest), rest * arm[2].Rotation);
    }
}
