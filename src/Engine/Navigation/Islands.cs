namespace Ferrowind.Engine.Navigation;

/// The pieces of an arena's floor on which one can walk about. The largest is the ground; large roofs and the tops of crates are others.
internal sealed class Islands
{
    readonly int[] islandOf; // by field
    readonly int count, ground;

    public Islands(WalkableSurface surface)
    {
        islandOf = new int[surface.Fields.Length];
        Array.Fill(islandOf, WalkableSurface.None);
        var walked = new Stack<int>();
        for (int start = 0, most = 0; start < islandOf.Length; start++)
        {
            if (islandOf[start] != WalkableSurface.None) continue;
            int size = 0;
            walked.Push(start);
            while (walked.TryPop(out int field))
            {
                if (islandOf[field] != WalkableSurface.None) continue;
                islandOf[field] = count;
                var (first, gates, cells) = surface.Fields[field];
                size += cells;
                for (int i = first; i < first + gates; i++) walked.Push(surface.Gates[i].To);
            }
            if (size > most) (ground, most) = (count, size);
            count++;
        }
    }

    /// The fields that can be reached from the ground by ways between two fields.
    public bool[] FromGround(IReadOnlyCollection<(int From, int To)> ways)
    {
        if (count == 0) return [];
        bool[] reached = new bool[count];
        reached[ground] = true;
        for (bool grows = true; grows;)
        {
            grows = false;
            foreach (var (from, to) in ways)
                if (reached[islandOf[from]] && !reached[islandOf[to]]) grows = reached[islandOf[to]] = true;
        }
        return [.. islandOf.Select(island => reached[island])];
    }
}
