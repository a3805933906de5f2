namespace Ferrowind.Engine;

/// A value on its way to another. It begins with the next tween pass, so everything here can be set after making it.
public sealed class Tween
{
    readonly Clock clock;
    readonly float time;
    readonly Action begin;
    readonly Action<float> write;
    double from, pausedAt;
    int ways = 1;
    bool isPaused, hasBegun;
    Ease ease;
    Action? onStart, onEnd;
    Action<float>? onUpdate;

    /// Reads the start value with begin; write takes the part of the way done.
    internal Tween(Clock clock, SceneObject? on, float time, Action begin, Action<float> write)
    {
        (this.clock, On, this.time, this.begin, this.write) = (clock, on, Math.Max(0, time), begin, write);
        from = clock.Now;
    }

    internal SceneObject? On { get; }
    /// Neither at its end nor cancelled; true for one that is paused or still waits.
    public bool IsRunning { get; private set; } = true;

    public Tween Ease(Ease e) { ease = e; return this; }
    public Tween Delay(float s) { from += s; return this; }
    /// There and back so many times.
    public Tween PingPong(int cycles) { ways = Math.Max(1, 2 * cycles); return this; }
    public Tween OnStart(Action a) { onStart += a; return this; }
    /// Gets the part of the way done, as the ease has it.
    public Tween OnUpdate(Action<float> a) { onUpdate += a; return this; }
    public Tween OnEnd(Action a) { onEnd += a; return this; }

    public void Cancel() => IsRunning = false;

    public void Pause()
    {
        if (isPaused) return;
        isPaused = true;
        pausedAt = clock.Now;
    }

    public void Resume()
    {
        if (!isPaused) return;
        isPaused = false;
        from += clock.Now - pausedAt;
    }

    internal void Advance(Log log)
    {
        if (On is { IsDestroyed: true }) Cancel();
        if (!IsRunning || isPaused || clock.Now < from - Clock.Tolerance) return;
        if (!hasBegun)
        {
            hasBegun = true;
            log.Raise(onStart, On);
            if (!IsRunning) return;
            log.Raise(begin, On);
        }

        double passed = Math.Max(0, clock.Now - from);
        bool isAtEnd = passed >= (double)time * ways - Clock.Tolerance;
        float part = Part(isAtEnd ? ways : passed / time);
        log.Raise(write, part, On);
        if (IsRunning) log.Raise(onUpdate, part, On);
        if (!IsRunning || !isAtEnd) return;
        IsRunning = false;
        log.Raise(onEnd, On);
    }

    float Part(double done)
    {
        double there = done % 2;
        if (there > 1) there = 2 - there;
        return there is 0 or 1 ? (float)there : ease.At((float)there);
    }
}
