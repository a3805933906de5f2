namespace Ferrowind.Engine;

/// What a timed routine hands out at each yield: when it wants to go on.
public readonly struct Wait
{
    internal enum Kind { Frames, Seconds, Time, EndOfFrame, Routine, Scene }

    internal readonly Kind Until;
    internal readonly double Amount;
    internal readonly object? Other;

    Wait(Kind until, double amount = 0, object? other = null)
    {
        Until = until;
        Amount = amount;
        Other = other;
    }

    public static Wait NextFrame => default;
    /// After drawing.
    public static Wait EndOfFrame => new(Kind.EndOfFrame);
    public static Wait Frames(int n) => new(Kind.Frames, n);
    public static Wait Seconds(float s) => new(Kind.Seconds, s);
    /// Until the clock's Now has come so far.
    public static Wait UntilTime(double now) => new(Kind.Time, now);
    public static Wait For(RoutineHandle other) => new(Kind.Routine, 0, other.Routine);
    public static Wait For(SceneLoad load) => new(Kind.Scene, 0, load);
}
