/*
 * Runs as a loop in which the end of each tween sets up the next step through Follow. With
 * onlyCircleAnimation the ring shrinks again and again; otherwise the hand slides, the ring
 * shrinks, the hand jumps back and the round starts anew.
 */
namespace Ferrowind;

/// A ring that shrinks, alone or after a hand has slid to its place.
public sealed class TutorialCircleAnimation : TutorialStepAnimation
{
    public float animationDelay = 0.3f, circleLoopDelay = 0.4f, circleAnimationSpeed = 0.6f, circleScale = 0.4f, loopHandDelay = 0.4f,
        handAnimationSpeed = 0.8f;
    public bool onlyCircleAnimation;
    public Image circleImage = null!;
    public Image? handImage;
    public Vector3 handDestinationPosition;

    Vector3 handStartingPosition;

    /// <summary>
    /// Read once at creation, before any slide has moved the hand, because each round puts it back
    /// here.
    /// </summary>
    protected override void OnCreate() => handStartingPosition = handImage?.Transform.LocalPosition ?? default;

    protected override void OnEnable() => Follow(onlyCircleAnimation ? CircleAnimation : HandMovementStart, animationDelay);

    /// <summary>
    /// Needs handImage, which may be missing only when onlyCircleAnimation is set.
    /// </summary>
    void HandMovementStart() =>
        _tween = Tweens.MoveLocal(handImage!.Transform, handDestinationPosition, handAnimationSpeed).OnEnd(() => Follow(CircleAnimation, circleLoopDelay));

    void CircleAnimation()
    {
        circleImage.Object.Active = true;
        _tween = Tweens.Scale(circleImage.Transform, new(circleScale), circleAnimationSpeed).OnEnd(() =>
        {
            circleImage.Object.Active = false;
            // Restored while hidden; otherwise the next round would begin at circleScale and show
            // no shrinking.
            circleImage.Transform.LocalScale = Vector3.One;
            if (onlyCircleAnimation) Follow(CircleAnimation, circleLoopDelay);
            else
            {
                handImage!.Transform.LocalPosition = handStartingPosition;
                Follow(HandMovementStart, loopHandDelay);
            }
        });
    }
}
