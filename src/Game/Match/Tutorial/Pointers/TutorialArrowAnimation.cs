namespace Ferrowind;

/// An arrow that swings over what it points at.
public sealed class TutorialArrowAnimation : Component
{
    const int Cycles = 5000;

    public Image image = null!;
    public float animationDelay, animationSpeed = 0.5f;

    /// New places count from the next time that it is shown.
    public Vector3 startingPosition, destinationPosition = new(0, 10, 0);

    Tween? _arrowTween;

    protected override void OnEnable()
    {
        image.Transform.LocalPosition = startingPosition;
        this.InvokeAction(ArrowAnimation, animationDelay);
    }

    protected override void OnDisable()
    {
        _arrowTween?.Cancel();
        _arrowTween = null;
    }

    void ArrowAnimation() =>
        _arrowTween = Tweens.MoveLocal(image.Transform, destinationPosition, animationSpeed).PingPong(Cycles).OnEnd(() => _arrowTween = null);
}
