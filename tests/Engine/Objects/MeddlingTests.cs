/*
 * Lets a crowd of Meddlers change the world at random and checks that it stays consistent. Each of
 * 200 rounds refills the crowd, runs one wild and one quiet step, checks every listed object and
 * notes the ids. Two runs with the same seed must give the same list of ids, so any dependence on
 * something besides the seed shows up as a difference.
 */
namespace Ferrowind.Tests;

public sealed class MeddlingTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Callbacks_come_in_order_whatever_other_callbacks_do_and_the_same_in_each_run(int seed) => Assert.Equal(Meddle(seed), Meddle(seed));

    static List<int> Meddle(int seed)
    {
        var world = Play.World(seed: seed);
        using var _ = world.Enter();
        world.Log.Written += entry =>
        {
            // The planned exceptions are let through; any other entry, even one without an
            // exception, counts as a fault.
            if (entry.Exception is not FormatException) Meddler.Faults.Add(entry.ToString());
        };
        var trace = new List<int>();
        for (int frame = 0; frame < 200; frame++)
        {
            // Dead objects go first, so that the refill to 50 counts only live ones.
            Meddler.Objects.RemoveAll(o => o.IsDestroyed);
            while (Meddler.Objects.Count < 50) Meddler.Make(null);
            world.Step(0.02f);
            CheckQuietFrame(world);
            foreach (var o in Meddler.Objects) Check(o);
            // Checked in each round, so that a failure comes close to its cause.
            Assert.Empty(Meddler.Faults);
            trace.AddRange(Meddler.Objects.Select(o => o.Id));
        }
        // Fetched before the world is disposed, so that faults noted during the disposal are seen
        // as well.
        var faults = Meddler.Faults;
        world.Dispose();
        Assert.Empty(faults);
        return trace;
    }

    static void CheckQuietFrame(World world)
    {
        // The array fixes who was running before the step. Each of them must get exactly one
        // frame, including those that are marked to go at its end.
        var running = Meddler.Objects.SelectMany(o => o.GetAll<Meddler>()).Distinct().Where(m => m.IsRunning && !m.Object.IsDestroyed).ToArray();
        int[] before = [.. running.Select(m => m.Frames)];
        Meddler.IsQuiet = true;
        world.Step(0.02f);
        Meddler.IsQuiet = false;
        Assert.Equal(before.Select(frames => frames + 1), running.Select(m => m.Frames));
    }

    static void Check(SceneObject o)
    {
        if (o.IsDestroyed) return;
        var parent = o.Transform.Parent;
        // Fails only if the reference is there but its object is destroyed, since such a parent
        // equals null without being null.
        Assert.True(parent != null || parent is null, "the parent is gone");
        // Without a parent the comparison gives true, so a root is active in the hierarchy exactly
        // if it is active itself.
        Assert.Equal(o.Active && parent?.Object.ActiveInHierarchy != false, o.ActiveInHierarchy);
        foreach (var m in o.GetAll<Meddler>()) Assert.Equal(m.Enabled && o.ActiveInHierarchy, m.IsRunning);
        if (parent != null) Assert.Same(o.Transform, parent[o.Transform.Index]);
    }
}
