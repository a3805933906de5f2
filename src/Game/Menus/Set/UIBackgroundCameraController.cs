namespace Ferrowind;

/// Flies a camera along a path through an arena, and then circles it slowly.
public sealed class UIBackgroundCameraController : Component
{
    const float FlightSeconds = 12, TurnOnPath1 = 2, TurnOnPath2 = 6.5f, Attention = 0.0007f;

    /// Their children are the points of the paths.
    public Transform path1ParentTransform = null!, path2ParentTransform = null!;

    /// Degrees a second about the pivot, which is the parent.
    public float speedOfRotation = 0.5f;

    RoutineHandle _rotationAroundMase;
    Tween? flight;

    Transform Pivot => Transform.Parent!;

    protected override void OnEnable() => StartRotationAroundMaze();
    protected override void OnDisable() => StopRotationAroundMaze();

    public void StartCameraRun() => StartRotationAroundMaze();

    public void StartRotationAroundMaze()
    {
        StopRotationAroundMaze();
        _rotationAroundMase = RunHere(Circle());
    }

    public void StopRotationAroundMaze() => Routines.Stop(_rotationAroundMase);

    public void RunOnBezierPath1() => Fly(path1ParentTransform, TurnOnPath1, () => { });
    public void RunOnBezierPath2() => Fly(path2ParentTransform, TurnOnPath2, () => Transform.LookAt(Pivot.Position));

    void Fly(Transform path, float turn, Action arrived)
    {
        flight?.Cancel();
        var points = Enumerable.Range(0, path.Count).Select(i => path[i].Position).ToArray();
        flight = Tweens.Along(Transform, points, FlightSeconds).OnUpdate(_ => Turn(Transform, turn)).OnEnd(() =>
        {
            arrived();
            if (Object.ActiveInHierarchy) StartRotationAroundMaze();
        });
    }

    IEnumerator<Wait> Circle()
    {
        while (true)
        {
            Turn(Pivot, speedOfRotation);
            var towards = FastImplementations.V3Lerp(Transform.Forward, Pivot.Position - Transform.Position, Time.Delta * Attention);
            Transform.LookAt(Transform.Position + towards);
            yield return Wait.NextFrame;
        }
    }

    /// To the left, seen from above.
    void Turn(Transform what, float degreesPerSecond) =>
        what.LocalRotation *= Orientation.FromAngles(new(0, -degreesPerSecond * Time.Delta, 0));
}
