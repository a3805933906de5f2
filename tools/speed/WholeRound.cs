using System.Globalization;

namespace Ferrowind.Speed;

/// A round of five minutes between eight soldiers, without a window.
static class WholeRound
{
    const float Minutes = 5, Frame = 1f / 60;

    public static string Measure(string arena)
    {
        using var world = World.Create(new() { Setup = GameContent.Register, Seed = 7 });
        world.Scenes.Load(arena);
        for (int frame = 0; frame < 10 / Frame; frame++) world.Step(Frame); // until the match has begun and the code is compiled

        long memory = GC.GetAllocatedBytesForCurrentThread();
        var used = Environment.CpuUsage.TotalTime;
        for (int frame = 0; frame < Minutes * 60 / Frame; frame++) world.Step(Frame);
        double seconds = (Environment.CpuUsage.TotalTime - used).TotalSeconds;
        memory = (GC.GetAllocatedBytesForCurrentThread() - memory) / (int)(Minutes * 60);
        return string.Create(CultureInfo.InvariantCulture,
            $"{arena}: a round of {Minutes} minutes takes {seconds:f1} s of processor time and makes {memory / 1024} kB of garbage a second");
    }
}
