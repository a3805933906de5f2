namespace Ferrowind.Engine.Network;

/// What was said to objects that aren't ready for it yet. A game that stood still hears at once what the others have said over seconds.
sealed class Unheard
{
    readonly List<(NetworkBehaviour Speaker, Action Hear)> waiting = [];

    public void Add(NetworkBehaviour speaker, Action hear) => waiting.Add((speaker, hear));

    /// In the order in which it came.
    public void CatchUp()
    {
        if (waiting.Count == 0) return;
        var all = waiting.ToArray();
        waiting.Clear();
        foreach (var one in all)
        {
            if (one.Speaker.IsDestroyed) continue;
            if (one.Speaker.IsListening) one.Hear();
            else waiting.Add(one);
        }
    }

    public void Clear() => waiting.Clear();
}
