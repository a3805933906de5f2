using System.Collections.Concurrent;

namespace Ferrowind.Engine.Rendering;

/// One thread that makes coarse meshes, one after the other. It gives way to the game: nobody waits for what it makes.
internal sealed class Workshop
{
    readonly BlockingCollection<Action> orders = [];

    public Workshop() => new Thread(Work) { Name = "Coarse meshes", IsBackground = true, Priority = ThreadPriority.BelowNormal }.Start();

    public void Order(Action work) => orders.Add(work);

    void Work()
    {
        foreach (var order in orders.GetConsumingEnumerable()) order();
    }
}
