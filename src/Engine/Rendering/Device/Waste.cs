using System.Collections.Concurrent;

namespace Ferrowind.Engine.Rendering.Device;

/// Graphics memory whose owners the garbage collector has found; only the window's thread may free it.
internal static class Waste
{
    static readonly ConcurrentQueue<Action> heap = new();

    public static void Add(Action free) => heap.Enqueue(free);

    public static void Empty()
    {
        while (heap.TryDequeue(out var free)) free();
    }
}
