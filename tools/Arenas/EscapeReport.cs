namespace Ferrowind.Tools;

/// Where one can be shut in: places that a single grenade, or one man in a doorway, cuts off from the rest.
static class EscapeReport
{
    const float Step = 4.5f, Detour = 1.5f;                  // neighbours on the same floor
    const float Climb = 12, Storey = 2;                      // ladders and jumps join places so far apart
    const float Blocked = 3.5f, Niche = 8;                   // a doorway's surroundings; fewer places are only a niche
    const int Directions = 16;

    public static void Write(ArenaSurvey survey, TextWriter to)
    {
        using var _ = survey.World.Enter();
        var places = survey.Places();
        var ways = Ways(survey, places);
        places = Joined(places, ref ways);
        var told = new HashSet<int>();
        foreach (var (door, inside) in places.Select((door, i) => (door, Inside: Behind(i, places, ways))).OrderByDescending(cut => cut.Inside.Count))
        {
            if (inside.Count < Niche) break;
            if (inside.Any(told.Contains)) continue;
            told.UnionWith(inside);
            var middle = inside.Aggregate(Vector3.Zero, (sum, i) => sum + places[i]) / inside.Count;
            to.WriteLine($"  {inside.Count} places about {SightReport.Metres(middle)} have one way out only, at {SightReport.Metres(door)}");
        }
        to.WriteLine($"{told.Count} of {places.Count} places have one way out only");
        var open = places.MaxBy(place => ToCover(survey, place));
        to.WriteLine($"farthest from cover: {ToCover(survey, open):f0} units at {SightReport.Metres(open)}");
    }

    static List<int>[] Ways(ArenaSurvey survey, List<Vector3> places)
    {
        var corners = new List<Vector3>();
        return [.. places.Select(from => Enumerable.Range(0, places.Count).Where(k => Joins(from, places[k])).ToList())];

        bool Joins(Vector3 from, Vector3 to)
        {
            float distance = Vector3.Distance(from, to), reach = MathF.Abs(from.Y - to.Y) > Storey ? Climb : Step;
            if (distance == 0 || distance > reach || !survey.World.Navigation.Path(from, to, corners)) return false;
            float walked = 0;
            for (int i = 1; i < corners.Count; i++) walked += Vector3.Distance(corners[i - 1], corners[i]);
            return walked < distance * Detour;
        }
    }

    /// Without the few that the wide grid cuts off.
    static List<Vector3> Joined(List<Vector3> places, ref List<int>[] ways)
    {
        var most = Largest(Parts(new bool[places.Count], ways));
        most.Sort();
        ways = [.. ways.Where((_, i) => most.BinarySearch(i) >= 0).Select(next => next.Select(k => most.BinarySearch(k)).Where(k => k >= 0).ToList())];
        return [.. most.Select(i => places[i])];
    }

    /// The places that can't reach most others any more when nobody gets past this one.
    static List<int> Behind(int door, List<Vector3> places, List<int>[] ways)
    {
        var parts = Parts([.. places.Select(place => Vector3.Distance(place, places[door]) < Blocked)], ways);
        var most = Largest(parts);
        return [.. parts.Where(part => part != most).SelectMany(part => part)];
    }

    static List<int> Largest(List<List<int>> parts) => parts.MaxBy(part => part.Count)!;

    /// What hangs together among the places not yet seen.
    static List<List<int>> Parts(bool[] seen, List<int>[] ways)
    {
        var parts = new List<List<int>>();
        for (int start = 0; start < seen.Length; start++)
        {
            if (seen[start]) continue;
            var part = new List<int> { start };
            seen[start] = true;
            for (int i = 0; i < part.Count; i++)
                foreach (int next in ways[part[i]])
                    if (!seen[next]) { seen[next] = true; part.Add(next); }
            parts.Add(part);
        }
        return parts;
    }

    static float ToCover(ArenaSurvey survey, Vector3 place) => Enumerable.Range(0, Directions).Min(k =>
    {
        var (x, z) = MathF.SinCos(k * MathF.Tau / Directions);
        return survey.ToWall(place + new Vector3(0, ArenaSurvey.Chest, 0), new(x, 0, z), reach: 100);
    });
}
