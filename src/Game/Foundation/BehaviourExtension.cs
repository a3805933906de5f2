namespace Ferrowind;

/// Delayed calls. A delay of 0 or less has run its action when the call returns, except inside a timed routine.
public static partial class BehaviourExtension
{
    /// Nothing ends it by itself: the action must not assume that the object still exists.
    public static RoutineHandle InvokeAction(this Component behaviour, Action? action, float delay) =>
        Start(behaviour, action, delay, Life.Free);

    /// Runs only when the object is active at that moment; off and on again meanwhile does not matter.
    public static RoutineHandle InvokeActionCancelOnDisable(this Component behaviour, Action? action, float delay) =>
        Start(behaviour, action, delay, Life.WhileActive);

    public static RoutineHandle InvokeActionCancelOnDestroy(this Component behaviour, Action? action, float delay) =>
        Start(behaviour, action, delay, Life.UntilDestroyed);

    static RoutineHandle Start(Component behaviour, Action? action, float delay, Life life) =>
        action == null ? default : behaviour.World.Routines.After(delay, action, life, behaviour.Object);
}
