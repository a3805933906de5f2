namespace Ferrowind.Tests;

static class Garbage
{
    const int Runs = 10;

    /// The runtime itself allocates now and then, while it compiles code anew: the quietest of some runs counts.
    public static long Of(Action run) => Enumerable.Range(0, Runs).Min(_ => OfOne(run));

    static long OfOne(Action run)
    {
        long before = GC.GetAllocatedBytesForCurrentThread();
        run();
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }
}
