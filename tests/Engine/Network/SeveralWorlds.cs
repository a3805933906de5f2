namespace Ferrowind.Tests;

/// Games that meet in one process; time passes for all at once.
abstract class SeveralWorlds : IDisposable
{
    protected const float Frame = 1f / 60;

    protected readonly List<World> all = [];

    public World this[int game] => all[game];
    public IReadOnlyList<World> All => all;

    public static void Do(World world, Action action)
    {
        using var _ = world.Enter();
        action();
    }

    /// One of them may hang meanwhile.
    public void Run(float seconds, World? without = null)
    {
        for (float passed = 0; passed < seconds; passed += Frame) Step(without);
    }

    public void RunUntil(Func<bool> condition, float limit = 10)
    {
        for (float passed = 0; !condition(); passed += Frame)
        {
            Assert.True(passed < limit, $"Not within {limit} s");
            Step();
        }
    }

    public virtual void Dispose()
    {
        foreach (var world in all) world.Dispose();
    }

    protected virtual void Step(World? without = null)
    {
        foreach (var world in all)
            if (world != without) world.Run(Frame, Frame);
    }
}
