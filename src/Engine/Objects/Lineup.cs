/*
 * Keeps components sorted by RunOrder in two parallel arrays, with newcomers in a separate list
 * until TakeIn merges them at the start of a run. Remove only empties a slot and leaves its order
 * number, so binary search still works and a run in progress keeps its indices. FrameSteps uses
 * Run for the repeated steps and Empty for OnStart.
 */
namespace Ferrowind.Engine;

/// Components in order of creation. It may change while it runs: who leaves is skipped, who joins waits for the next run.
internal sealed class Lineup(Callback callback)
{
    /// <summary>
    /// CompareTo, not subtraction: components that run first have orders near int.MinValue, where a
    /// difference would overflow.
    /// </summary>
    static readonly Comparison<Component> ByOrder = (a, b) => a.RunOrder.CompareTo(b.RunOrder);

    readonly List<Component> joining = [];
    Component?[] members = new Component?[64];
    int[] orders = new int[64];
    int count;
    bool hasGaps;

    public void Add(Component component) => joining.Add(component);

    public void Remove(Component component)
    {
        int at = joining.LastIndexOf(component);
        if (at >= 0)
        {
            joining.RemoveAt(at);
            return;
        }
        at = Array.BinarySearch(orders, 0, count, component.RunOrder);
        if (at < 0) return;
        members[at] = null;
        hasGaps = true;
    }

    public void Run()
    {
        TakeIn();
        for (int i = 0, end = count; i < end; i++) members[i]?.Run(callback);
    }

    /// Hands everybody out once, those included who join meanwhile.
    public void Empty(Action<Component> take)
    {
        for (TakeIn(); count > 0; TakeIn())
        {
            for (int i = 0; i < count; i++)
            {
                var member = members[i];
                members[i] = null;
                if (member is not null) take(member);
            }
            // Set only after the round, so that Remove can still find those whose turn has not
            // come.
            count = 0;
        }
    }

    void TakeIn()
    {
        if (hasGaps) CloseGaps();
        if (joining.Count == 0) return;
        joining.Sort(ByOrder);
        int total = count + joining.Count;
        if (total > members.Length)
        {
            Array.Resize(ref members, total * 2);
            Array.Resize(ref orders, total * 2);
        }
        int old = count - 1, young = joining.Count - 1;
        // Merges from the back, so nothing is overwritten before it has moved. With orders 2, 5
        // and a joining 3, 5 goes to slot 2, then 3 to slot 1; 2 already stands right and the loop
        // ends.
        for (int to = total - 1; young >= 0; to--)
        {
            bool takesOld = old >= 0 && orders[old] > joining[young].RunOrder;
            var next = takesOld ? members[old--]! : joining[young--];
            members[to] = next;
            orders[to] = next.RunOrder;
        }
        count = total;
        joining.Clear();
    }

    void CloseGaps()
    {
        int to = 0;
        for (int i = 0; i < count; i++)
        {
            if (members[i] is not { } member) continue;
            members[to] = member;
            orders[to++] = orders[i];
        }
        // Drops the leftover references behind the new end, so that removed components can be
        // collected.
        Array.Clear(members, to, count - to);
        count = to;
        hasGaps = false;
    }
}
