namespace Ferrowind;

/// A pointer that moves step by step for as long as it shows.
public abstract class TutorialStepAnimation : Component
{
    protected Tween? _tween;
    RoutineHandle next;

    protected override void OnDisable()
    {
        _tween?.Cancel();
        Routines.Stop(next);
    }

    protected void Follow(Action step, float delay)
    {
        Routines.Stop(next);
        next = this.InvokeActionCancelOnDestroy(step, delay);
    }
}
