namespace Ferrowind;

/// Swells and shrinks as long as it shows.
public sealed class ScaliingAnimation : Component
{
    public float maxScalValue, minScaleValue, scallingTime, delayScalling;
    public bool isLoopScalling = true, isMinToMax = true;
    public Ease tweenType = Ease.SineOut;

    Tween? running;

    protected override void OnEnable()
    {
        if (isMinToMax) MinToMaxScale();
        else MaxToMinScale();
    }

    protected override void OnDisable()
    {
        running?.Cancel();
        SetScale(isMinToMax ? minScaleValue : maxScalValue);
    }

    public void MinToMaxScale() => Run(minScaleValue, maxScalValue, MaxToMinScale);
    public void MaxToMinScale() => Run(maxScalValue, minScaleValue, MinToMaxScale);

    void Run(float from, float to, Action back)
    {
        SetScale(from);
        running = Tweens.Scale(Transform, new(to), scallingTime).Ease(tweenType).OnEnd(() =>
        {
            if (!isLoopScalling) return;
            back();
            running!.Delay(delayScalling);
        });
    }

    void SetScale(float scale) => Transform.LocalScale = new(scale);
}
