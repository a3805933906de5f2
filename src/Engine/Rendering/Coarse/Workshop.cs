using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Ferrowind.Engine.Rendering;

/// Makes coarse meshes on half of the processors, so that most are there when a fight begins. It gives way to the game: nobody waits for
/// what it makes.
internal sealed partial class Workshop
{
    const int OneThread = 0, Itself = 0, GivesWay = 19;

    readonly BlockingCollection<Action> orders = [];

    public Workshop()
    {
        for (int i = 0; i < Math.Max(1, Environment.ProcessorCount / 2); i++)
            new Thread(Work) { Name = "Coarse meshes", IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();
    }

    public void Order(Action work) => orders.Add(work);

    void Work()
    {
        // There a thread's priority means nothing.
        if (OperatingSystem.IsLinux()) _ = SetNiceness(OneThread, Itself, GivesWay);
        foreach (var order in orders.GetConsumingEnumerable()) order();
    }

    [LibraryImport("libc", EntryPoint = "setpriority")]
    private static partial int SetNiceness(int what, int who, int niceness);
}
