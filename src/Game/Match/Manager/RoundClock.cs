namespace Ferrowind;

/// Counts a round down and ends it. It follows the computer's clock: a picture that stalls doesn't make a round longer.
public sealed class RoundClock
{
    const float JustAfter = 0.001f;

    static readonly WorldValue<RoundClock> instance = new(() => new());

    RoutineHandle counting;
    DateTime end;
    Action? atEnd;

    public event Action? Started, Stopped;

    /// Each second, with what is left.
    public event Action<TimeSpan>? Updated;

    /// One for all matches: there is one round at a time.
    public static RoundClock Instance => instance.Value;

    /// Nothing once the round is over. True also for a game that has just stood still.
    public TimeSpan Remaining => UntilEnd is var left && left > TimeSpan.Zero ? left : TimeSpan.Zero;

    public void Start(float seconds, Action? atEnd)
    {
        Stop();
        this.atEnd = atEnd;
        Started?.Invoke();
        Count((int)seconds);
    }

    /// For a round that another game decides: from now on so many full seconds are left, as that game shows them.
    public void Correct(int seconds)
    {
        if (World.Current.Routines.IsRunning(counting)) Count(seconds + 1);
    }

    public void Stop()
    {
        World.Current.Routines.Stop(counting);
        end = default;
        Stopped?.Invoke();
    }

    public void Tell(TimeSpan left) => Updated?.Invoke(left);

    void Count(int seconds)
    {
        World.Current.Routines.Stop(counting);
        end = World.Current.Time.UtcNow.AddSeconds(seconds);
        counting = World.Current.Routines.Run(CountDown());
    }

    /// With each full second, also after a game has hung: the others' clocks and flames go by it.
    IEnumerator<Wait> CountDown()
    {
        for (var left = UntilEnd; left > TimeSpan.Zero; left = UntilEnd)
        {
            Tell(left);
            yield return Wait.UntilTime(World.Current.Time.Now + left.TotalSeconds % 1 + JustAfter);
        }
        Stopped?.Invoke();
        atEnd?.Invoke();
    }

    /// A little has always passed, so that five minutes begin with 04:59.
    TimeSpan UntilEnd => end - World.Current.Time.UtcNow - TimeSpan.FromTicks(1);
}
