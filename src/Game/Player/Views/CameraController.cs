namespace Ferrowind;

/// One of a player's two camera rigs: what he sees while he lives, how he watches after his death.
public sealed partial class CameraController : MonobehaviorBase
{
    const string DeathTag = "deadCam";
    const float RiseSeconds = 2, Rise = 4, Above = 3, Behind = 1.5f, Overview = 20, Turning = 3;

    public Camera playerCamera = null!;
    public Camera? weaponCamera;
    public ScopeCamera? scopeCamera;
    public ClearView? clearView;

    /// The rig's parent goes back to its place with it.
    public bool isParentInvolved;

    [NotCopied] WatchedPlace? watchedPlace;
    Vector3 _startingLocalPosition, _startingParentLocalPosition;
    Quaternion _startingLocalRotation, _startingParentLocalRotation;
    [NotCopied] readonly List<Tween> rising = [];

    public event Action? deadCameraEffectCompleted;

    protected override void OnCreate()
    {
        (_startingLocalPosition, _startingLocalRotation) = (Transform.LocalPosition, Transform.LocalRotation);
        if (Transform.Parent is { } parent) (_startingParentLocalPosition, _startingParentLocalRotation) = (parent.LocalPosition, parent.LocalRotation);
    }

    protected override void OnStart() => GameManager.gameRestart += OnGameRestart;

    protected override void OnDestroy() => GameManager.gameRestart -= OnGameRestart;

    public void EnableCamera(bool on)
    {
        playerCamera.Enabled = on;
        if (weaponCamera != null) weaponCamera.Enabled = on;
    }

    /// Where something that the weapon's camera shows seems to be in the world: that one looks through a longer lens.
    public Vector3 SeenInWorld(Vector3 place)
    {
        if (weaponCamera == null) return place;
        float wider = MathF.Tan(float.DegreesToRadians(playerCamera.FieldOfView / 2)) / MathF.Tan(float.DegreesToRadians(weaponCamera.FieldOfView / 2));
        var seen = Transform.DirectionToLocal(place - Transform.Position);
        return Transform.Position + Transform.DirectionToWorld(new(seen.X * wider, seen.Y * wider, seen.Z));
    }

    /// Leaves the body and looks back at it.
    public void StartDeadEffect(Transform target, float time) => Routines.Run(WatchOneself(target, time), Life.UntilDestroyed, Object, tag: DeathTag);

    /// Follows a living player, or stays with the dead one when there is none.
    public void ChangeSpectatorCameraTargetPlayer()
    {
        if (CameraManager.Instance?.GetSpectatorTarget() is not { } target) return;
        var follower = Object.Get<SmoothFollow>() ?? Object.Add<SmoothFollow>(f => (f.height, f.rotationDamping) = (Overview, Turning));
        watchedPlace = watchedPlace.Live() ?? WatchedPlace.Build();
        watchedPlace.Watch(target.Transform);
        follower.target = watchedPlace.Transform;
        if (clearView != null) clearView.watched = target;
        Transform.Position = target.Transform.Position + Vector3.UnitY * Above - target.Transform.Forward * Behind;
        Transform.Rotation = Orientation.Towards(target.Transform.Forward, Vector3.UnitY);
    }

    public void OnPlayerRespawn() => OnGameRestart();

    public void OnGameRestart()
    {
        Object.Get<SmoothFollow>()?.DestroyNow();
        watchedPlace.Live()?.Object.Destroy();
        if (clearView != null) clearView.watched = null;
        Routines.StopTag(DeathTag);
        foreach (var tween in rising) tween.Cancel();
        rising.Clear();
        (Transform.LocalPosition, Transform.LocalRotation) = (_startingLocalPosition, _startingLocalRotation);
        if (isParentInvolved && Transform.Parent is { } parent) (parent.LocalPosition, parent.LocalRotation) = (_startingParentLocalPosition, _startingParentLocalRotation);
    }

    IEnumerator<Wait> WatchOneself(Transform target, float time)
    {
        var place = Transform.LocalPosition;
        var (back, up) = (Vector3.Transform(-Vector3.UnitZ, Transform.LocalRotation), Vector3.Transform(Vector3.UnitY, Transform.LocalRotation));
        rising.Add(Tweens.MoveLocal(Transform, place + back * Rise, RiseSeconds).Ease(Ease.QuadOut));
        rising.Add(Tweens.MoveLocal(Transform, place + up * Rise, RiseSeconds).Ease(Ease.QuadOut));
        for (double end = Time.Now + time; Time.Now < end && target != null;)
        {
            Transform.Position += Transform.Right * Time.Delta;
            Transform.LookAt(target.Position + Vector3.UnitY * Above);
            yield return Wait.NextFrame;
        }
        deadCameraEffectCompleted?.Invoke();
    }
}
