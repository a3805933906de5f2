namespace Ferrowind.Engine;

/// A timed routine under way: its steps, its bond to an object, and what it waits for.
sealed class Routine(IEnumerator<Wait> steps, Life life, SceneObject? of, Phase phase, string? tag, long number)
{
    public readonly IEnumerator<Wait> Steps = steps;
    public readonly Life Life = life;
    public readonly SceneObject? Of = of;
    public readonly Phase Phase = phase;
    public readonly string? Tag = tag;
    public readonly long Number = number;

    Wait wait;
    int framesLeft;
    double due;

    public bool InStep { get; set; }
    public bool HasEnded => EndedInPass >= 0;
    public long EndedInPass { get; private set; } = -1;
    public bool WaitsForEndOfFrame => wait.Until == Wait.Kind.EndOfFrame;

    public void WaitFor(Wait next, Clock clock)
    {
        double from = wait.Until == Wait.Kind.Seconds ? clock.CountFrom(due) : clock.Now;
        wait = next;
        framesLeft = (int)next.Amount;
        due = next.Until == Wait.Kind.Time ? next.Amount : from + next.Amount;
    }

    /// Asked once in each pass.
    public bool IsDue(double now, long pass) => wait.Until switch
    {
        Wait.Kind.Frames => --framesLeft <= 0,
        Wait.Kind.Seconds or Wait.Kind.Time => now >= due - Clock.Tolerance,
        Wait.Kind.Routine => wait.Other is not Routine other || (other.HasEnded && other.EndedInPass < pass),
        Wait.Kind.Scene => wait.Other is not SceneLoad { Done: false },
        _ => false,
    };

    public bool MayStep() => Life switch
    {
        Life.Free => true,
        Life.UntilDestroyed => Of != null,
        _ => Of != null && Of.ActiveInHierarchy,
    };

    public void End(long pass) => EndedInPass = pass;
}
