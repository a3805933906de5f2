namespace Ferrowind;

/// A weapon before the player's own eyes: it comes to the eye to aim, while the view narrows, and its hands move by clips.
public sealed class FirstPersonHold(WeaponKind kind) : WeaponHold(kind)
{
    const float normalFOV = 65, aimFOV = 45, ScopeTurning = 0.3f, weaponnormalFOV = 32, weaponaimFOV = 20, ZoomSpeed = 2, LoweringsPerSecond = 4,
        ReturnsPerSecond = 8;

    /// A lowered weapon turns round its grip, muzzle down and inwards.
    static readonly Quaternion muzzleDown = Orientation.FromAngles(new(30, -26, 0));
    static readonly Vector3 down = new(0, -0.05f, 0);

    Vector3 grip;
    float lowered;
    bool isWorking;
    GunData? gun;
    ClipPlayer? myanimation;
    SceneObject? scope, scopeIdle;

    public override bool IsBusy => !isWorking && myanimation is { IsPlaying: true };

    public override void Take(GunData gun)
    {
        this.gun = gun;
        myanimation = gun.Object.Get<ClipPlayer>();
        grip = gun.Part(GunPrefabManager.Held)?.LocalPosition ?? default;
        (scope, scopeIdle) = (gun.Part("scope").Live()?.Object, gun.Part("scope_idle").Live()?.Object);
    }

    /// Whatever it was doing when it was last seen.
    public override void Appear()
    {
        LookThroughScope(false);
        Play(Kind.DrawClip, from: 1);
        myanimation?.Sample();
        myanimation?.Stop();
        Kind.Transform.LocalPosition = PlaceOf(Kind.Stance);
        Lower(Kind.Stance == HoldPose.Lowered ? 1 : 0);
    }

    /// Who leaves this view or the round while he aims finds it as wide as ever.
    public override void Disappear()
    {
        LookThroughScope(false);
        if (!Kind.player.playerViewManager.fpsCharacter.ActiveInHierarchy) Zoom(aims: false, share: 1);
    }

    public override void Move(HoldPose pose)
    {
        bool aims = pose == HoldPose.Aimed;
        var goal = PlaceOf(pose);
        float seconds = Kind.World.Time.Delta;
        var place = Kind.Transform.LocalPosition;
        if (place != goal)
        {
            // Out of sight it hurries.
            float speed = pose == HoldPose.Retracted ? Kind.RetractSpeed : MathF.Max(1, Vector3.Distance(place, goal) * ReturnsPerSecond);
            Kind.Transform.LocalPosition = FastImplementations.MoveTowards(place, goal, speed * seconds);
        }
        Lower(Math.Clamp(pose == HoldPose.Lowered ? 1 : 0, lowered - seconds * LoweringsPerSecond, lowered + seconds * LoweringsPerSecond));

        Zoom(aims, ZoomSpeed * seconds);
        LookThroughScope(aims);
    }

    public override float Play(string clip, float speed = 1, float from = 0)
    {
        isWorking = false;
        if (gun?.Clip(clip) is not { } found || myanimation == null) return 0;
        myanimation.Play(found);
        (myanimation[found].Speed, myanimation[found].NormalizedTime) = (speed, from);
        return found.Length;
    }

    public override float LengthOf(string clip) => gun?.Clip(clip)?.Length ?? 0;

    public override float Work(string clip, float speed)
    {
        float length = Play(clip, speed);
        isWorking = true;
        return length;
    }

    public override float Fire(string clip, float speed, string trigger = Constants.ShootTrigger) => Work(clip, speed) / speed;
    public override float Load(string clip, float speed, float secondsInHands, string trigger = Constants.ReloadTrigger) => Work(clip, speed) / speed;
    public override float SecondsOf(string clip, float speed, float secondsInHands) => LengthOf(clip) / speed;

    void Zoom(bool aims, float share)
    {
        if (Kind.player.fpsCamera.Live() is not { } eyes) return;
        Narrow(eyes.playerCamera, aims ? aimFOV : normalFOV);
        Narrow(eyes.weaponCamera, aims ? weaponaimFOV : weaponnormalFOV);

        void Narrow(Camera? camera, float goal)
        {
            if (camera != null) camera.FieldOfView = FastImplementations.Lerp(camera.FieldOfView, goal, share);
        }
    }

    Vector3 PlaceOf(HoldPose pose) => pose switch
    {
        HoldPose.Aimed => Kind.AimPosition,
        HoldPose.Retracted => Kind.RetractPos,
        HoldPose.Lowered => Kind.NormalPosition + grip - Vector3.Transform(grip, muzzleDown) + down,
        _ => Kind.NormalPosition,
    };

    void Lower(float share)
    {
        if (share == lowered) return;
        lowered = share;
        Kind.Transform.LocalRotation = Quaternion.Slerp(Quaternion.Identity, muzzleDown, share);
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
