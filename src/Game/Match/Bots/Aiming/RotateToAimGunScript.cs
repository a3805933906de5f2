using static Ferrowind.FastImplementations;

namespace Ferrowind;

/// Turns a bot's body and gun towards the enemy, as long as nothing stands between them.
public sealed class RotateToAimGunScript : Component
{
    const float Aligned = 1e-7f;

    public BaseScript myBaseScript = null!;
    public Transform? spineBone;
    public float minDistToAim;

    [NotCopied] Transform? targetTransform;

    bool isEnabled;

    /// Follows somebody right now; else the legs say where the body faces.
    public bool IsAiming { get; private set; }

    PlayerManager Player => myBaseScript.playerManager;
    ThirdPersonAnimationController? Body => Player.playerViewManager.thirdPersonAnimationController.Live();

    public void SetTargetTransform(Transform? target) => targetTransform = target;
    public void Activate() => isEnabled = true;
    public void Deactivate() => isEnabled = IsAiming = false;

    protected override void OnDisable() => IsAiming = false;

    protected override void OnFrame()
    {
        IsAiming = false;
        if (!isEnabled || myBaseScript.navigation.IsClimbing || targetTransform == null || spineBone == null || myBaseScript.Muzzle is not { } barrel) return;
        var (target, muzzle) = (targetTransform.Position, barrel.Position);
        IsAiming = Vector3.DistanceSquared(spineBone.Position, target) > minDistToAim && !Physics.CastLine(muzzle, target, BotController.Instance!.SightMask, out _);
        if (IsAiming) Aim(barrel.Forward, GetNormalize(target - muzzle));
        else Body?.ToVerticalIdentity();
    }

    void Aim(Vector3 barrel, Vector3 towards)
    {
        Body?.AddRotation(Pitch(towards) - Pitch(barrel));
        if (!Equal(barrel, towards, Aligned)) Player.playerRotation.Live()?.ApplyRotation(Utility.AngleAroundAxis(barrel, towards, Vector3.UnitY));
    }

    /// Degrees below the horizon.
    static float Pitch(Vector3 way) => -MathF.Asin(Clamp(way.Y, -1, 1)) * 180 / MathF.PI;
}
