namespace Ferrowind;

/// Lets a band of light run up and down over a picture.
public sealed class CrateIndicatorAnimation : Component
{
    public RectTransform Glowimage = null!;

    /// Heights between which it runs, and seconds for each way.
    public float startValue, destinationValue, glowMovementTime = 1.4f;

    Tween? sweep;

    protected override void OnEnable()
    {
        Glowimage.LocalPosition = new(0, startValue, 0);
        sweep = Tweens.MoveLocalY(Glowimage, destinationValue, glowMovementTime).PingPong(int.MaxValue);
    }

    protected override void OnDisable() => sweep?.Cancel();
}
