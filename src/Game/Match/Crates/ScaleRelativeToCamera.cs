namespace Ferrowind;

/// Seems equally large from near and far.
public sealed partial class ScaleRelativeToCamera : Component
{
    const float SecondsBetweenLooks = 1;
    const int FramesBetweenTries = 5;

    public float objectScale = 1;

    protected override void OnStart() => Routines.Run(Fit(Transform.LocalScale), Life.UntilDestroyed, Object);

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
