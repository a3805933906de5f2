namespace Ferrowind.Rooms;

/// How often somebody may say what can't be read. Once may be somebody else's doing: a few bytes under his address are enough.
public sealed class Lapses(int most)
{
    const double SecondsOfMemory = 10;

    readonly Queue<double> moments = new(most + 1);

    public bool Forgives(double now)
    {
        moments.Enqueue(now);
        return moments.Count <= most || now - moments.Dequeue() > SecondsOfMemory;
    }
}
