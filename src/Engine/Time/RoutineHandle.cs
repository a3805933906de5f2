namespace Ferrowind.Engine;

/// Names one run of a timed routine; it stays valid, and harmless, after the routine's end.
public readonly struct RoutineHandle
{
    internal readonly Routine? Routine;

    internal RoutineHandle(Routine routine) => Routine = routine;
}
