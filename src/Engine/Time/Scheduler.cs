namespace Ferrowind.Engine;

/// Runs timed routines: methods that yield what they wait for. They take their steps in order of start.
public sealed class Scheduler
{
    readonly Clock clock;
    readonly Log log;
    readonly List<Routine>[] running = [[], []];
    readonly Dictionary<SceneObject, List<Routine>> boundTo = [];
    List<Routine> atEndOfFrame = [], resuming = [];
    long pass, started;
    int depth, ended;

    internal Scheduler(Clock clock, Log log)
    {
        this.clock = clock;
        this.log = log;
    }

    /// The first step is done when this returns; inside another routine's step it comes with the next pass.
    public RoutineHandle Run(IEnumerator<Wait> steps, Life life = Life.Free, SceneObject? of = null, Phase phase = Phase.Frame, string? tag = null)
    {
        var routine = new Routine(steps, life, of, phase, tag, started++);
        if (life == Life.StopsWithObject && !Bind(routine)) return default;
        running[(int)phase].Add(routine);
        if (depth == 0) Step(routine);
        return new(routine);
    }

    /// With no time to wait, the action has run when this returns.
    public RoutineHandle After(float seconds, Action action, Life life = Life.Free, SceneObject? of = null) =>
        Run(Delayed(clock.Now + seconds, action, of), life, of);

    public void Stop(RoutineHandle handle)
    {
        if (handle.Routine is { HasEnded: false } routine) End(routine);
    }

    public void StopTag(string tag)
    {
        foreach (var list in running)
            for (int i = 0; i < list.Count; i++)
                if (list[i].Tag == tag && !list[i].HasEnded) End(list[i]);
    }

    public bool IsRunning(RoutineHandle handle) => handle.Routine is { HasEnded: false };

    internal void Pass(Phase phase)
    {
        pass++;
        var list = running[(int)phase];
        for (int i = 0, count = list.Count; i < count; i++)
            if (!list[i].HasEnded && list[i].IsDue(clock.Now, pass)) Step(list[i]);
        if (ended > 0) ended -= list.RemoveAll(routine => routine.HasEnded);
    }

    internal void EndFrame()
    {
        pass++;
        (atEndOfFrame, resuming) = (resuming, atEndOfFrame);
        resuming.Sort((a, b) => a.Number.CompareTo(b.Number));
        foreach (var routine in resuming)
            if (!routine.HasEnded) Step(routine);
        resuming.Clear();
    }

    /// The world calls this for each object that is no longer active in the hierarchy, while it is being hidden or destroyed.
    internal void ObjectHidden(SceneObject hidden)
    {
        if (boundTo.Count == 0 || !boundTo.Remove(hidden, out var routines)) return;
        foreach (var routine in routines)
            if (!routine.HasEnded) End(routine);
    }

    IEnumerator<Wait> Delayed(double due, Action action, SceneObject? of)
    {
        if (due > clock.Now) yield return Wait.UntilTime(due);
        log.Raise(action, of);
    }

    bool Bind(Routine routine)
    {
        if (!routine.MayStep()) return false;
        if (!boundTo.TryGetValue(routine.Of!, out var routines)) boundTo[routine.Of!] = routines = [];
        routines.Add(routine);
        return true;
    }

    void Step(Routine routine)
    {
        if (!routine.MayStep())
        {
            End(routine);
            return;
        }
        bool goesOn = false;
        routine.InStep = true;
        depth++;
        try
        {
            goesOn = routine.Steps.MoveNext();
        }
        catch (Exception e)
        {
            log.Exception(e, routine.Of, thrownIn: routine.Steps);
        }
        depth--;
        routine.InStep = false;

        if (routine.HasEnded) Release(routine);
        else if (!goesOn) End(routine);
        else
        {
            routine.WaitFor(routine.Steps.Current, clock);
            if (routine.WaitsForEndOfFrame) atEndOfFrame.Add(routine);
        }
    }

    void End(Routine routine)
    {
        routine.End(pass);
        ended++;
        if (routine.Life == Life.StopsWithObject && boundTo.TryGetValue(routine.Of!, out var others) && others.Remove(routine) && others.Count == 0)
            boundTo.Remove(routine.Of!);
        if (!routine.InStep) Release(routine);
    }

    /// Runs the routine's finally blocks. One that stopped itself gets there when its step is over.
    void Release(Routine routine)
    {
        try
        {
            routine.Steps.Dispose();
        }
        catch (Exception e)
        {
            log.Exception(e, routine.Of, thrownIn: routine.Steps);
        }
    }
}
