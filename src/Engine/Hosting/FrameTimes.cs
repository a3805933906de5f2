namespace Ferrowind.Engine.Hosting;

/// How long the last frames took, without the wait for the next one.
internal sealed class FrameTimes(int most)
{
    /// Sixty pictures a second.
    const float Steady = 1 / 60f;

    readonly float[] seconds = new float[most], sorted = new float[most];
    TimeSpan usedBefore;
    int next;

    public int Count { get; private set; }

    public void Add(float frame)
    {
        seconds[next] = frame;
        next = (next + 1) % most;
        Count = Math.Min(Count + 1, most);
        if (Count == 1) usedBefore = Environment.CpuUsage.TotalTime;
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

    /// The part of the frames that took longer than this.
    public float PartOver(float limit)
    {
        int over = 0;
        foreach (float frame in seconds.AsSpan(0, Count)) over += frame > limit ? 1 : 0;
        return (float)over / Math.Max(1, Count);
    }

    public override string ToString()
    {
        double processor = (Environment.CpuUsage.TotalTime - usedBefore).TotalMilliseconds / Math.Max(1, Count);
        return FormattableString.Invariant($"{Count} frames, median {Median * 1000:0.0} ms, slowest 1 % from {Slowest(0.01f) * 1000:0.0} ms, ")
            + FormattableString.Invariant($"{PartOver(Steady) * 100:0.0} % over {Steady * 1000:0.0} ms, {processor:0.0} ms of processor time each");
    }
}
