namespace Ferrowind;

/// Lets a band of light run up and down over a picture, as long as that shows.
public sealed class CrateIndicatorAnimation : Component
{
    static readonly Vector3 Upright = Vector3.One, Flipped = new(1, -1, 1);

    public RectTransform Glowimage = null!;

    /// Heights between which it runs, seconds for each way, and how long it rests at each end.
    public float startValue = -195, destinationValue = 195, glowMovementTime = 5, glowMovementDelay;

    public bool looping = true;

    Vector3 startingPoint, shape;
    Tween? sweep;

    protected override void OnEnable() => StartAniamtion();
    protected override void OnDisable() => StopAnimation();

    public void StartAniamtion()
    {
        if (sweep != null || !Object.ActiveInHierarchy) return;
        (startingPoint, shape) = (Glowimage.LocalPosition, Glowimage.LocalScale);
        MoveGlowDestination();
    }

    public void StopAnimation()
    {
        if (sweep == null) return;
        sweep.Cancel();
        sweep = null;
        (Glowimage.LocalPosition, Glowimage.LocalScale) = (startingPoint, shape);
    }

    public void MoveGlowDestination() => Sweep(destinationValue, Flipped, MoveGlowStartPoint);

    public void MoveGlowStartPoint() => Sweep(startValue, Upright, () =>
    {
        if (looping) MoveGlowDestination();
    });

    /// The light turns round before it comes back.
    void Sweep(float height, Vector3 turned, Action next) =>
        sweep = Tweens.MoveLocalY(Glowimage, height, glowMovementTime).Delay(glowMovementDelay).OnEnd(() =>
        {
            Glowimage.LocalScale = shape * turned;
            next();
        });
}
