namespace Ferrowind;

/// A weapon before the player's own eyes: it comes to the eye to aim, while the view narrows, and its hands move by clips.
public sealed class FirstPersonHold(WeaponKind kind) : WeaponHold(kind)
{
    const float normalFOV = 65, aimFOV = 45, ScopeTurning = 0.3f, weaponnormalFOV = 32, weaponaimFOV = 20, ZoomSpeed = 2;

    GunData? gun;
    ClipPlayer? myanimation;
    SceneObject? scope, scopeIdle;

    public override bool IsBusy => myanimation is { IsPlaying: true };

    public override void Take(GunData gun)
    {
        this.gun = gun;
        myanimation = gun.Object.Get<ClipPlayer>();
        (scope, scopeIdle) = (gun.Part("scope").Live()?.Object, gun.Part("scope_idle").Live()?.Object);
    }

    public override void Appear() => LookThroughScope(false);
    public override void Disappear() => LookThroughScope(false);

    public override void Move(HoldPose pose)
    {
        bool aims = pose == HoldPose.Aimed;
        var goal = aims ? Kind.AimPosition : pose == HoldPose.Normal ? Kind.NormalPosition : Kind.RetractPos;
        float seconds = Kind.World.Time.Delta, way = seconds * (pose == HoldPose.Retracted ? Kind.RetractSpeed : 1);
        var place = Kind.Transform.LocalPosition;
        if (place != goal) Kind.Transform.LocalPosition = FastImplementations.MoveTowards(place, goal, way);

        Zoom(Kind.player.fpsCamera.Live()?.playerCamera, aims ? aimFOV : normalFOV, seconds);
        Zoom(Kind.player.fpsCamera.Live()?.weaponCamera, aims ? weaponaimFOV : weaponnormalFOV, seconds);
        LookThroughScope(aims);
    }

    public override float Play(string clip, float speed = 1)
    {
        if (gun?.Clip(clip) is not { } found || myanimation == null) return 0;
        myanimation[found].Speed = speed;
        myanimation.Play(found);
        return found.Length;
    }

    public override float LengthOf(string clip) => gun?.Clip(clip)?.Length ?? 0;
    public override float Fire(string clip, float speed, string trigger = Constants.ShootTrigger) => Play(clip, speed) / speed;
    public override float Load(string clip, float speed, float secondsInHands, string trigger = Constants.ReloadTrigger) => Play(clip, speed) / speed;

    static void Zoom(Camera? camera, float goal, float seconds)
    {
        if (camera != null) camera.FieldOfView = FastImplementations.Lerp(camera.FieldOfView, goal, ZoomSpeed * seconds);
    }

    void LookThroughScope(bool aims)
    {
        if (scope != null)
        {
            scope.Active = aims;
            if (Kind.player.fpsCamera.Live()?.scopeCamera is { } lens) lens.IsLookedThrough = aims;
            // What is seen so large must not fly past.
            if (Kind.player.playerRotation.Live() is { } turning) turning.rotationMultiplier = aims ? ScopeTurning : 1;
        }
        if (scopeIdle != null) scopeIdle.Active = !aims;
    }
}
