/*
 * Flies the camera along one of two paths, then lets it circle the maze. Both flights go through
 * Fly, and differ in their turn and in what they do on arrival.
 */
namespace Ferrowind;

public partial class UIBackgroundCameraController
{
    const float FlightSeconds = 12, TurnOnPath1 = 2, TurnOnPath2 = 6.5f;
    Tween? flight;

    public virtual void StartCameraRun() => StartRotationAroundMaze();
    public virtual void RunOnBezierPath1() => Fly(path1ParentTransform, TurnOnPath1, () => { });
    public virtual void RunOnBezierPath2() => Fly(path2ParentTransform, TurnOnPath2, () => Transform.LookAt(Pivot.Position));

    /// Their children are the points of the paths.
    public Transform path1ParentTransform = null!, path2ParentTransform = null!;

    void Fly(Transform path, float turn, Action arrived)
    {
        // Two flights would both move the same Transform, so the former one ends first.
        flight?.Cancel();
        var points = Enumerable.Range(0, path.Count).Select(i => path[i].Position).ToArray();
        flight = Tweens.Along(Transform, points, FlightSeconds).OnUpdate(_ => Turn(Transform, turn)).OnEnd(() =>
        {
            // Comes before the circling, so that path 2 has turned to the pivot when it starts.
            arrived();
            StartRotationAroundMaze();
        });
    }
}
