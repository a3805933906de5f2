namespace Ferrowind;

/// Rings that turn to and fro, each in its own time.
public sealed class LoadingAnimations : Component
{
    const float MiddleTurn = 50, HalfTurn = 180, OuterRest = -45, InnerRest = -165;

    public Transform outerCircle = null!, middleCircle = null!, middleCircle1 = null!;

    /// Degrees, and the seconds of its two ways.
    public Vector3 outerCircleRotation = new(0, 0, 170);
    public float firstRotationSpeed = 1.1f, secondRotationSpeed = 1.3f, middleCircleSpeed = 0.9f, middleCircle1Speed = 1;
    public Ease firstAnimationType = Ease.CubicInOut, secondAnimationType = Ease.CubicInOut, middleCircleType = Ease.SineInOut;

    readonly Tween?[] turns = new Tween?[3];
    float middleCircleRotation;

    protected override void OnEnable()
    {
        middleCircleRotation = 0;
        StartAnimation();
    }

    protected override void OnDisable()
    {
        foreach (var turn in turns) turn?.Cancel();
        outerCircle.LocalAngles = new(0, 0, OuterRest);
        middleCircle1.LocalAngles = new(0, 0, InnerRest);
        middleCircle.LocalAngles = Vector3.Zero;
    }

    public void StartAnimation()
    {
        middleCircleRotation = MathF.Abs(middleCircleRotation - HalfTurn);
        turns[0] = Turn(middleCircle1, new(0, 0, middleCircleRotation), middleCircle1Speed, middleCircleType);
        turns[1] = Turn(middleCircle, new(0, 0, MiddleTurn), middleCircleSpeed, middleCircleType);
        turns[2] = Turn(outerCircle, outerCircleRotation, firstRotationSpeed, firstAnimationType).OnEnd(TurnBack);
    }

    void TurnBack()
    {
        turns[1] = Turn(middleCircle, Vector3.Zero, middleCircleSpeed, middleCircleType);
        turns[2] = Turn(outerCircle, -outerCircleRotation, secondRotationSpeed, secondAnimationType).OnEnd(StartAnimation);
    }

    Tween Turn(Transform ring, Vector3 angles, float seconds, Ease ease) => Tweens.TurnLocal(ring, angles, seconds).Ease(ease);
}
