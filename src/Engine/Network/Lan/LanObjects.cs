namespace Ferrowind.Engine.Network;

/// The objects that all games of a match know by the same numbers.
sealed class LanObjects(World world)
{
    // What stands in a scene has numbers below those of players: the game tells them apart by their digits.
    const int MostPlaced = 31, FirstSpawned = 100, MostAtOnce = 200;

    int lastSpawned = FirstSpawned - 1;

    public List<LanObject> All { get; } = [];

    /// Never twice in a match.
    public int NextNumber() => ++lastSpawned;

    public LanObject? Find(int id)
    {
        foreach (var known in All)
            if (known.NetId == id && !known.IsDestroyed) return known;
        return null;
    }

    /// Equal scenes are built in the same order in all games, so that equal objects get equal numbers.
    public void NumberPlaced()
    {
        All.RemoveAll(known => known.IsDestroyed);
        int id = 0;
        foreach (var placed in world.Objects.All<LanObject>())
            if (placed.Template == "" && !placed.Object.Root.IsKept && ++id <= MostPlaced) Add(placed, id);
    }

    /// A copy that knows its number and its owner before anything in it runs.
    public LanObject Make(Func<SceneObject> copy, Action<LanObject> prepare, int id) => SceneObject.Build(() =>
    {
        if (All.Count >= MostAtOnce) throw new BadFrameException("too many objects");
        var made = copy();
        var identity = made.Get<LanObject>() ?? made.Add<LanObject>();
        identity.Join(id);
        prepare(identity);
        All.Add(identity);
        return identity;
    });

    public void Remove(LanObject gone) => All.Remove(gone);

    void Add(LanObject placed, int id)
    {
        placed.Join(id);
        if (!All.Contains(placed)) All.Add(placed);
    }
}
