using System.Collections.Concurrent;

namespace Ferrowind.Engine.Rendering;

/// Makes coarse meshes on half of the processors, so that most are there when a fight begins.
internal sealed class Workshop
{
    readonly BlockingCollection<Action> orders = [];

    public Workshop()
    {
        for (int i = 0; i < SideThread.Most; i++) SideThread.Start("Coarse meshes", Work);
    }

    public void Order(Action work) => orders.Add(work);

    void Work()
    {
        foreach (var order in orders.GetConsumingEnumerable()) order();
    }
}
