namespace Ferrowind.Crowd;

/// What arrived, what didn't, and how long it took. Each thread has its own.
sealed class Tally
{
    const int PerMillisecond = 10;

    /// By tenths of a millisecond. The last one holds all that took longer.
    readonly int[] times = new int[5000];

    public long Arrived { get; private set; }
    public long Lost { get; set; }
    public int Joined { get; set; }
    public int Ended { get; set; }

    public void Add(double milliseconds)
    {
        Arrived++;
        times[Math.Clamp((int)(milliseconds * PerMillisecond), 0, times.Length - 1)]++;
    }

    /// Adds another tally, or takes an earlier one away.
    public void Add(Tally other, int sign = 1)
    {
        Arrived += sign * other.Arrived;
        Lost += sign * other.Lost;
        Joined += sign * other.Joined;
        Ended += sign * other.Ended;
        for (int i = 0; i < times.Length; i++) times[i] += sign * other.times[i];
    }

    public override string ToString() =>
        $"{Arrived} messages, {Lost} lost, half within {Milliseconds(0.5)} ms, 95 % within {Milliseconds(0.95)}, 99 % within {Milliseconds(0.99)}, "
        + $"{Joined} joined, {Ended} cut off";

    /// So many of all took no longer than this.
    public double Milliseconds(double share)
    {
        long left = (long)(Arrived * share);
        int time = 0;
        while (time < times.Length - 1 && (left -= times[time]) > 0) time++;
        return (double)time / PerMillisecond;
    }
}
