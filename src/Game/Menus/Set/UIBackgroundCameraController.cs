namespace Ferrowind;

/// Flies a camera along a path through an arena, and then circles it slowly.
public partial class UIBackgroundCameraController : Component
{
    const float Attention = 0.0007f;

    /// Degrees a second about the pivot, which is the parent.
    public float speedOfRotation = 0.5f;

    RoutineHandle _rotationAroundMase;

    Transform Pivot => Transform.Parent!;

    protected override void OnEnable() => StartRotationAroundMaze();
    protected override void OnDisable() => StopRotationAroundMaze();

    public virtual void StartRotationAroundMaze()
    {
        StopRotationAroundMaze();
        _rotationAroundMase = RunHere(Circle());
    }

    public void StopRotationAroundMaze() => Routines.Stop(_rotationAroundMase);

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
