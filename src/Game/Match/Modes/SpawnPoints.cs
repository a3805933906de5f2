using System.Globalization;

namespace Ferrowind;

/// Numbered places: the children of a parent, which carry the numbers 1 to n as names. Index i means number i + 1.
public sealed class SpawnPoints
{
    readonly SortedDictionary<int, Transform> places = [];
    readonly HashSet<int> given = [];

    public int Count => places.Count;
    public Vector3 this[int index] => places.TryGetValue(index + 1, out var place) ? place.Position : Vector3.Zero;

    public void Read(Transform? parent)
    {
        places.Clear();
        Forget();
        for (int i = 0; i < parent?.Count; i++)
        {
            var child = parent[i];
            if (!int.TryParse(child.Object.Name, NumberStyles.None, CultureInfo.InvariantCulture, out int number) || !places.TryAdd(number, child))
                child.World.Log.Error($"The spawn point \"{child.Object.Name}\" of {parent.Object.Name} needs a number of its own", child.Object);
        }
    }

    /// Lets all places be handed out again.
    public void Forget() => given.Clear();

    /// A random index, each once until all have been handed out.
    public int Next()
    {
        if (Count == 0) return 0;
        if (given.Count >= Count) Forget();
        int index = Draw();
        while (!given.Add(index)) index = Draw();
        return index;
    }

    /// A random index for each number, the same in all games that name the same round. When it is taken, the next one that isn't.
    public int Deal(string round, int number, HashSet<int> taken)
    {
        if (Count == 0) return 0;
        int[] indexes = [.. Enumerable.Range(0, Count)];
        new Random(unchecked((int)NameHash.Of(round))).Shuffle(indexes);
        return Enumerable.Range(number, Count).Select(next => indexes[next % Count])
            .FirstOrDefault(index => !taken.Contains(index), indexes[number % Count]);
    }

    /// An index away from all players; when that seems impossible, any.
    public int NextAwayFrom(IEnumerable<PlayerManager> players)
    {
        for (int tries = 0; tries <= Count; tries++)
        {
            int index = Draw();
            if (players.All(p => FastImplementations.Distance(p.myTransform.Position, this[index]) >= UpdateChecker.SpawnDistance)) return index;
        }
        return Draw();
    }

    public int Draw() => Count == 0 ? 0 : World.Current.Random.Range(0, Count);
}
