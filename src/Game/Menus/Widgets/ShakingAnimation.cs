namespace Ferrowind;

/// Shakes now and then, as if something in it wanted out.
public sealed class ShakingAnimation : Component
{
    public RectTransform shakeObject = null!;
    public Vector3 destinationValue, startValue;
    public float shakingSpeed = 0.5f;

    /// Whole seconds from shake to shake.
    public int shakingDelay = 4, shakCount = 3;

    Tween? shaking;

    protected override void OnEnable() => StartShaking(0);

    protected override void OnDisable()
    {
        shaking?.Cancel();
        shakeObject.LocalAngles = startValue;
    }

    public void StartShaking(int delay) => shaking = Tweens.TurnLocal(shakeObject, destinationValue, shakingSpeed).Ease(Ease.ElasticIn).Delay(delay)
        .PingPong(shakCount).OnStart(() => shakeObject.LocalAngles = startValue).OnEnd(() =>
        {
            shakeObject.LocalAngles = Vector3.Zero;
            StartShaking(shakingDelay);
        });
}
