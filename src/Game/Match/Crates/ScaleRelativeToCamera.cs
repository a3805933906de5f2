namespace Ferrowind;

/// Seems equally large from near and far.
public sealed class ScaleRelativeToCamera : Component
{
    const float SecondsBetweenLooks = 1;
    const int FramesBetweenTries = 5;

    public float objectScale = 1;

    protected override void OnStart() => Routines.Run(Fit(Transform.LocalScale), Life.UntilDestroyed, Object);

    /// From a plane, which lies so far from the world's centre.
    public static float GetDistanceToPoint(Vector3 normal, float distance, Vector3 point) => Vector3.Dot(normal, point) + distance;

    IEnumerator<Wait> Fit(Vector3 scale)
    {
        while (true)
        {
            if (GameManager.Instance?.CurrentPlayerCamera is not { } eye)
            {
                yield return Wait.Frames(FramesBetweenTries);
                continue;
            }
            if (Vector3.Dot(eye.Forward, Transform.Position - eye.Position) is > 0 and var away) Transform.LocalScale = scale * (away * objectScale);
            yield return Wait.Seconds(SecondsBetweenLooks);
        }
    }
}
