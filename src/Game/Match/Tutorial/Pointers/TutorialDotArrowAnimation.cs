/*
 * Enabling starts, after animationDelay, an endless routine that sets the scales of the three dots
 * step by step. Sizes change at once, without a tween; the waits between them make the rhythm.
 */
namespace Ferrowind;

/// Three dots that swell one after the other, the last one first.
public sealed class TutorialDotArrowAnimation : Component
{
    public Image[]? image;
    public float animationDelay, loopDelay = 0.4f, animationSpeed = 0.15f, scale = 1.4f;

    RoutineHandle routineHandle;

    protected override void OnEnable() =>
        this.InvokeAction(() => routineHandle = Routines.Run(StartDotArrowAnimation(), Life.UntilDestroyed, Object), animationDelay);
    /// <summary>
    /// The routine is bound to the object's destruction, not to its being enabled, so it has to be
    /// stopped here.
    /// </summary>
    protected override void OnDisable() => Routines.Stop(routineHandle);

    public void AnimationManager(float first, float second, float third)
    {
        // Any number of images other than three, or none at all, leaves the scales untouched.
        if (image is not [var a, var b, var c]) return;
        (a.Transform.LocalScale, b.Transform.LocalScale, c.Transform.LocalScale) = (new(first), new(second), new(third));
    }

    IEnumerator<Wait> StartDotArrowAnimation()
    {
        // With the default values a round takes 3 × 0.15 + 0.4 = 0.85 seconds.
        while (true)
        {
            AnimationManager(1, 1, scale);
            yield return Wait.Seconds(animationSpeed);
            AnimationManager(1, scale, 1);
            yield return Wait.Seconds(animationSpeed);
            AnimationManager(scale, 1, 1);
            yield return Wait.Seconds(animationSpeed);
            AnimationManager(1, 1, 1);
            yield return Wait.Seconds(loopDelay);
        }
    }
}
