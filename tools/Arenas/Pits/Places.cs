namespace Ferrowind.Tools;

/// Where a player has stood, upright or crouching, and from where to where he gets.
sealed class Places
{
    public const float Cell = 0.5f;

    readonly record struct Spot(int X, int Y, int Z, bool IsLow);

    readonly List<Place> all = [];
    readonly List<List<int>> steps = [];
    readonly Dictionary<Spot, int> known = [];
    readonly HashSet<Spot> passed = [];

    public int Count => all.Count;
    public Place this[int number] => all[number];

    public int? Find(Vector3 at, bool isLow) => known.TryGetValue(SpotOf(at, isLow), out int place) ? place : null;

    /// Only a step that always succeeds is a way out for those who are held.
    public void Arrive(Vector3 at, bool isLow, int from, bool isSure)
    {
        if (!known.TryGetValue(SpotOf(at, isLow), out int place))
        {
            known[SpotOf(at, isLow)] = place = Count;
            all.Add(new(at, isLow, from));
            steps.Add([]);
        }
        if (isSure && from >= 0 && from != place) steps[from].Add(place);
    }

    /// Whoever gets there might as well be at that place.
    public void Join(Vector3 near, int place) => known.TryAdd(SpotOf(near, this[place].IsLow), place);

    /// False when he has flown by there before.
    public bool Pass(Vector3 at, bool isLow) => passed.Add(SpotOf(at, isLow));

    public void ForgetFlights() => passed.Clear();
    public void ForgetSteps(int from) => steps[from].Clear();

    /// Those from which no way leads to any of the free ones.
    public List<int> Held(IEnumerable<int> free)
    {
        var back = Enumerable.Range(0, Count).SelectMany(from => steps[from], (from, to) => (from, to)).ToLookup(step => step.to, step => step.from);
        var isFree = new bool[Count];
        var found = new Stack<int>(free);
        while (found.TryPop(out int next))
        {
            if (isFree[next]) continue;
            isFree[next] = true;
            foreach (int before in back[next]) found.Push(before);
        }
        return [.. Enumerable.Range(0, Count).Where(place => !isFree[place])];
    }

    static Spot SpotOf(Vector3 at, bool isLow) =>
        new((int)MathF.Floor(at.X / Cell), (int)MathF.Floor(at.Y + 0.1f), (int)MathF.Floor(at.Z / Cell), isLow);
}
