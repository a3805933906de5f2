namespace Ferrowind;

/// The camera that flies over the yard before the training. A key ends the flight.
public sealed partial class TutorialCinematicCamera : MonobehaviorBase
{
    public float targetRotation = 23, time = 3, smoother = 4;
    public Animator animator = null!;

    /// Lies over the flight.
    public SceneObject title = null!;

    public void StartMethod() => animator.Enabled = title.Active = true;

    /// The flight calls it at its end.
    public void AnimationCompleted()
    {
        if (!animator.Enabled) return;
        animator.Enabled = title.Active = false;
        Land();
    }

    static void Land() => TutorialManager.Instance?.tutorialGamePlay.CinematicEffectCompleted();
}
