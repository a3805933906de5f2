namespace Ferrowind;

/// Five arenas can be chosen for matches on the local network, fewer anywhere else.
public sealed class AllArenas : Component
{
    const int Arenas = 5;

    int before;

    protected override void OnCreate() => (before, DataManager.Instance.totalMaps) = (DataManager.Instance.totalMaps, Arenas);

    protected override void OnDestroy()
    {
        if (DataManager.Instance.Live() is { } profile) profile.totalMaps = before;
    }
}
