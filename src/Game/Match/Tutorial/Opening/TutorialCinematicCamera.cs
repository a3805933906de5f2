namespace Ferrowind;

/// The camera that flies over the yard before the training. A key ends the flight.
public sealed class TutorialCinematicCamera : MonobehaviorBase
{
    public float targetHeight = 5, targetRotation = 23, time = 3, smoother = 4;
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

    /// Another way to end: it sinks to eye level and turns to the yard.
    public IEnumerator<Wait> CinematicEffect()
    {
        var place = Transform.Position with { Y = targetHeight };
        var rotation = Orientation.FromAngles(Transform.Angles with { Y = targetRotation });
        for (float part = 0; part <= 1; part += Time.Delta / time)
        {
            float share = Time.Delta / smoother;
            Transform.Position = FastImplementations.V3Lerp(Transform.Position, place, share);
            Transform.Rotation = Quaternion.Slerp(Transform.Rotation, rotation, share);
            yield return Wait.NextFrame;
        }
        Land();
    }

    static void Land() => TutorialManager.Instance?.tutorialGamePlay.CinematicEffectCompleted();
}
