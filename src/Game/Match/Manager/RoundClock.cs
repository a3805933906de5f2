namespace Ferrowind;

/// Counts a round down and ends it. It follows the computer's clock: a picture that stalls doesn't make a round longer.
public sealed class RoundClock
{
    static readonly WorldValue<RoundClock> instance = new(() => new());

    RoutineHandle counting;

    public event Action? Started, Stopped;

    /// Each second, with what is left.
    public event Action<TimeSpan>? Updated;

    /// One for all matches: there is one round at a time.
    public static RoundClock Instance => instance.Value;

    /// Nothing once the round is over.
    public TimeSpan Remaining { get; private set; }

    public void Start(float seconds, Action? atEnd)
    {
        Stop();
        counting = World.Current.Routines.Run(CountDown((int)seconds, atEnd));
    }

    public void Stop()
    {
        World.Current.Routines.Stop(counting);
        Stopped?.Invoke();
    }

    public void Tell(TimeSpan left) => Updated?.Invoke(left);

    IEnumerator<Wait> CountDown(int seconds, Action? atEnd)
    {
        var end = World.Current.Time.LocalNow.AddSeconds(seconds);
        Started?.Invoke();
        for (var left = Until(end); left > TimeSpan.Zero; left = Until(end))
        {
            Remaining = left;
            Tell(left);
            yield return Wait.Seconds(1);
        }
        Remaining = TimeSpan.Zero;
        Stopped?.Invoke();
        atEnd?.Invoke();
    }

    /// A little has always passed, so that five minutes begin with 04:59.
    static TimeSpan Until(DateTime end) => end - World.Current.Time.LocalNow - TimeSpan.FromTicks(1);
}
