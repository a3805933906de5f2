namespace Ferrowind.Engine.Network;

/// A bad line between this game and all others, for tests. Messages take their time both ways;
/// those of which only the newest counts get lost and overtake each other, too.
public sealed class Line(int seed = 0)
{
    readonly RandomSource random = new(seed);
    readonly PriorityQueue<Action, (double Due, long Number)> underWay = new();
    double lastReliable;
    long number;

    /// Seconds of one way: at least the delay, at most the jitter more.
    public float Delay { get; set; }
    public float Jitter { get; set; }
    /// The share that never arrives, from 0 to 1.
    public float Loss { get; set; }

    /// Nothing arrives any more, either way, until it is mended. If that takes long, both sides give up.
    public bool IsCut { get; set; }

    internal void Carry(bool isReliable, double now, Action arrive)
    {
        if (!isReliable && random.Range(0f, 1f) < Loss) return;
        double due = now + Delay + random.Range(0, Jitter);
        if (isReliable) lastReliable = due = Math.Max(due, lastReliable);
        underWay.Enqueue(arrive, (due, number++));
    }

    internal void Advance(double now)
    {
        while (underWay.TryPeek(out var arrive, out var next) && next.Due <= now)
        {
            underWay.Dequeue();
            arrive();
        }
    }
}
