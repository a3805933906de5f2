using System.Runtime.InteropServices;

namespace Ferrowind.Engine;

/// Work that nobody waits for: it gives way to the game.
internal static partial class SideThread
{
    const int Itself = 0, WhenIdle = 5, NoRank = 0;

    /// So many can work at once and leave room for the game.
    public static int Most => Math.Max(1, Environment.ProcessorCount / 2);

    public static Thread Start(string name, Action work)
    {
        var thread = new Thread(() =>
        {
            // There a thread's priority means nothing, and even the humblest one may end its turn before the game gets the processor.
            if (OperatingSystem.IsLinux()) _ = SetPolicy(Itself, WhenIdle, NoRank);
            work();
        }) { Name = name, IsBackground = true, Priority = ThreadPriority.BelowNormal };
        thread.Start();
        return thread;
    }

    [LibraryImport("libc", EntryPoint = "sched_setscheduler")]
    private static partial int SetPolicy(int thread, int policy, in int rank);
}
