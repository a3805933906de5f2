/*
 * Colours one image at a time in a routine that begins after animationDelay, moves on after each
 * animationSpeed seconds, and is stopped by disabling.
 */
namespace Ferrowind;

/// A light that runs along a row of arrows.
public sealed class TutorialGroundAnimation : Component
{
    /// On the screen or on the ground.
    public List<Image> images = [];
    public float animationDelay, animationSpeed = 0.12f;
    public Colour highLightColor = new(1, 0.8f, 0.1f), originalColor = new(1, 1, 1, 0.35f);

    RoutineHandle routineHandle;

    protected override void OnEnable() =>
        this.InvokeAction(() => routineHandle = Routines.Run(StartImageArrowAnimation(), Life.UntilDestroyed, Object), animationDelay);
    protected override void OnDisable() => Routines.Stop(routineHandle);

    IEnumerator<Wait> StartImageArrowAnimation()
    {
        // With three images lit runs 0, 1, 2, 0. Count is read anew at each step, so the list may
        // grow or shrink meanwhile; an empty one just waits.
        for (int lit = 0; ; lit = lit + 1 < images.Count ? lit + 1 : 0)
        {
            for (int i = 0; i < images.Count; i++) images[i].Colour = i == lit ? highLightColor : originalColor;
            yield return Wait.Seconds(animationSpeed);
        }
    }
}
