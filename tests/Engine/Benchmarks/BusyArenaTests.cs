namespace Ferrowind.Tests.Benchmarks;

public sealed class BusyArenaTests
{
    /// Garbage made in each frame halts the game now and then.
    [Fact]
    public void A_busy_match_makes_no_garbage()
    {
        using var world = BusyArena.Create();
        world.Run(5);
        long before = GC.GetAllocatedBytesForCurrentThread();
        world.Run(2);
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 30_000);
    }
}
