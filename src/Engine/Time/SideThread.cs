using System.Runtime.InteropServices;

namespace Ferrowind.Engine;

/// Work that nobody waits for: it gives way to the game.
internal static partial class SideThread
{
    const int OneThread = 0, Itself = 0, GivesWay = 19;

    /// So many can work at once and leave room for the game.
    public static int Most => Math.Max(1, Environment.ProcessorCount / 2);

    public static Thread Start(string name, Action work)
    {
        var thread = new Thread(() =>
        {
            // There a thread's priority means nothing.
            if (OperatingSystem.IsLinux()) _ = SetNiceness(OneThread, Itself, GivesWay);
            work();
        }) { Name = name, IsBackground = true, Priority = ThreadPriority.BelowNormal };
        thread.Start();
        return thread;
    }

    [LibraryImport("libc", EntryPoint = "setpriority")]
    private static partial int SetNiceness(int what, int who, int niceness);
}
