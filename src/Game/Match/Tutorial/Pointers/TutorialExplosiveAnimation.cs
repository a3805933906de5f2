/*
 * Each step is started by the end of the one before: the hand shrinks to handScale, the ring
 * appears at circleScale and closes to 1, and after a pause the hand is full size again and
 * presses anew.
 */
namespace Ferrowind;

/// A hand that presses, and a ring that closes in on it.
public sealed class TutorialExplosiveAnimation : TutorialStepAnimation
{
    public float animationStartDelay = 0.3f, loopCircleDelay = 0.1f, animationCircleSpeed = 0.5f, circleScale = 1.6f;
    public float loopHandDelay = 0.4f, animationHandSpeed = 0.4f, handScale = 0.8f;
    public Image circleImage = null!, handImage = null!;

    protected override void OnEnable() => Follow(HandAnimation, animationStartDelay);

    void HandAnimation() => _tween = Tweens.Scale(handImage.Transform, new(handScale), animationHandSpeed).OnEnd(() =>
    {
        // Needed in each round, since the last closing left the ring at 1, from where nothing
        // would move.
        circleImage.Transform.LocalScale = new(circleScale);
        Follow(CircleAnimation, loopCircleDelay);
    });

    void CircleAnimation()
    {
        circleImage.Object.Active = true;
        _tween = Tweens.Scale(circleImage.Transform, Vector3.One, animationCircleSpeed).OnEnd(() =>
        {
            circleImage.Object.Active = false;
            Follow(() =>
            {
                // The hand stays pressed through the ring and the pause; from 1 it can shrink
                // again.
                handImage.Transform.LocalScale = Vector3.One;
                HandAnimation();
            }, loopHandDelay);
        });
    }
}
