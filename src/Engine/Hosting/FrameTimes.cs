namespace Ferrowind.Engine.Hosting;

/// How long the last frames took, without the wait for the next one.
internal sealed class FrameTimes(int most)
{
    readonly float[] seconds = new float[most], sorted = new float[most];
    int next;

    public int Count { get; private set; }

    public void Add(float frame)
    {
        seconds[next] = frame;
        next = (next + 1) % most;
        Count = Math.Min(Count + 1, most);
    }

    public void Clear() => Count = next = 0;

    public float Median => Slowest(0.5f);

    /// The time that only this part of the frames exceeded.
    public float Slowest(float part)
    {
        if (Count == 0) return 0;
        seconds.AsSpan(0, Count).CopyTo(sorted);
        Array.Sort(sorted, 0, Count);
        return sorted[Math.Min(Count - 1, (int)(Count * (1 - part)))];
    }

    public override string ToString() => FormattableString.Invariant(
        $"{Count} frames, median {Median * 1000:0.0} ms, slowest 1 % from {Slowest(0.01f) * 1000:0.0} ms");
}
