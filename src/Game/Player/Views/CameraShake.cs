namespace Ferrowind;

/// Shakes what hangs on it for a moment.
public sealed class CameraShake : Component
{
    const float SecondsBeforeRest = 0.1f;

    public Vector3 axisShakeMin = new(-0.1f, -0.1f, 0), axisShakeMax = new(0.1f, 0.1f, 0);
    public float timeOfShake = 0.3f;

    Vector3 startPos;
    RoutineHandle shaking;

    protected override void OnStart() => startPos = Transform.LocalPosition;

    public void ShakeCamera()
    {
        if (!Object.ActiveInHierarchy) return;
        Routines.Stop(shaking);
        shaking = Routines.Run(StartShake(timeOfShake), Life.UntilDestroyed, Object);
    }

    IEnumerator<Wait> StartShake(float time)
    {
        for (; time >= 0; time -= Time.Delta)
        {
            Transform.LocalPosition = startPos
                + new Vector3(Between(axisShakeMin.X, axisShakeMax.X), Between(axisShakeMin.Y, axisShakeMax.Y), Between(axisShakeMin.Z, axisShakeMax.Z));
            yield return Wait.NextFrame;
        }
        yield return Wait.Seconds(SecondsBeforeRest);
        Transform.LocalPosition = startPos;
    }

    float Between(float least, float most) => World.Random.Range(least, most);
}
