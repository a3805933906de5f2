/*
 * Swipe and fade call each other in turn: the end of the move starts the fade, and the end of the
 * fade starts the next move for as long as isStartAnimation holds.
 */
namespace Ferrowind;

/// A hand that swipes, fades, and swipes again.
public sealed class TutorialHandAnimation : Component
{
    const float FadeSeconds = 0.2f;

    public Image image = null!, thumbImage = null!;
    public float animationDelay, animationSpeed = 0.8f;
    public Vector3 startingPosition, destinationPosition;

    Tween? _arrowTween;
    /// <summary>
    /// Fade doesn't keep its tween in _arrowTween, so cancelling can't reach it; this flag is what
    /// breaks the loop there.
    /// </summary>
    bool isStartAnimation;

    protected override void OnEnable()
    {
        image.Transform.LocalPosition = startingPosition;
        this.InvokeAction(() =>
        {
            isStartAnimation = true;
            StartArrowAnimation();
        }, animationDelay);
    }

    /// A fade that runs ends by itself, and nothing follows it.
    protected override void OnDisable()
    {
        isStartAnimation = false;
        _arrowTween?.Cancel();
        _arrowTween = null;
    }

    /// <summary>
    /// Appear has to run at each start, because the fade before has left the image at alpha 0.
    /// </summary>
    void StartArrowAnimation() => _arrowTween = Tweens.MoveLocal(image.Transform, destinationPosition, animationSpeed).OnStart(Appear).OnEnd(Fade);

    void Appear()
    {
        image.Colour = image.Colour.WithAlpha(1);
        thumbImage.Colour = image.Colour;
    }

    void Fade() => Tweens.Alpha(image, 0, FadeSeconds).OnEnd(() =>
    {
        // Moved back only now that the image is invisible, so that the jump isn't seen.
        image.Transform.LocalPosition = startingPosition;
        _arrowTween = null;
        if (isStartAnimation) StartArrowAnimation();
    });
}
