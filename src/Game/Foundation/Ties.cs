namespace Ferrowind;

/// What joins somebody to others who outlive him. He parts from all of them at once.
public sealed class Ties
{
    readonly List<Action> partings = [];

    public void Join<T>(T listener, Action<T> join, Action<T> part) where T : Delegate
    {
        join(listener);
        WhenParting(() => part(listener));
    }

    public void WhenParting(Action action) => partings.Add(action);

    public void Part()
    {
        foreach (var action in partings) action();
        partings.Clear();
    }
}
