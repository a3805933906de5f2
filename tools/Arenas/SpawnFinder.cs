using System.Globalization;
using System.Text.Json.Nodes;

namespace Ferrowind.Tools;

/// Finds places where players can appear unseen by each other, and two teams at opposite ends. The arena's source reads them from a file.
/// Where all ways cross in the middle, fights spread when nobody appears within so many metres of it.
sealed class SpawnFinder
{
    const float Apart = 12, TeamApart = 4, WallDistance = 1.6f, OuterPart = 0.24f, Disorder = 0.15f, Metre = 2, AboveFloor = 0.1f, TowerWidth = 7, SawDistance = 10;
    const int Tries = 600, TeamTries = 80, TeamPlaces = 8;

    readonly ArenaSurvey survey;
    readonly List<Vector3> places;
    readonly bool[,] sight;
    readonly Random random = new(1);
    readonly float middle;

    public SpawnFinder(ArenaSurvey survey, float middle = 0)
    {
        (this.survey, this.middle) = (survey, middle * Metre);
        using var _ = survey.World.Enter();
        places = [.. survey.Places().Where(HasRoom).Select(AsWritten)];
        sight = new bool[places.Count, places.Count];
        for (int i = 0; i < places.Count; i++)
            for (int k = 0; k < places.Count; k++) sight[i, k] = survey.Sees(places[i], places[k]);
    }

    /// Writes "spawn", "team1" and "team2" of an arena into the file, each place as east, north, height in metres and the turn to the left.
    public void Write(string file, int count)
    {
        using var _ = survey.World.Enter();
        var all = File.Exists(file) ? JsonNode.Parse(File.ReadAllText(file))!.AsObject() : [];
        var (one, two) = Teams();
        all[survey.Map.FileName] = new JsonObject { ["spawn"] = Rows(Scattered(count)), ["team1"] = Rows(one), ["team2"] = Rows(two) };
        File.WriteAllText(file, "{\n" + string.Join(",\n", all.Select(arena => $" \"{arena.Key}\": {{\n"
            + string.Join(",\n", arena.Value!.AsObject().Select(kind => $"  \"{kind.Key}\": {kind.Value!.ToJsonString()}")) + "\n }")) + "\n}\n");
    }

    List<int> Scattered(int count)
    {
        List<int> best = [];
        float bestSpread = 0;
        var outside = Enumerable.Range(0, places.Count).Where(i => MathF.Max(MathF.Abs(places[i].X), MathF.Abs(places[i].Z)) >= middle).ToList();
        for (int attempt = 0; attempt < Tries; attempt++)
        {
            var set = Pick(outside.OrderBy(_ => random.Next()), count, Apart, isFree: (place, chosen) => chosen.TrueForAll(other => !Meet(place, other)));
            float spread = set.Count < 2 ? 0 : set.Min(a => set.Where(b => b != a).Min(b => Distance(a, b)));
            if (set.Count > best.Count || set.Count == best.Count && spread > bestSpread) (best, bestSpread) = (set, spread);
        }
        Console.Out.WriteLine($"{best.Count} of {count} places to appear at, at least {bestSpread:f0} units apart");
        return best;
    }

    /// The longer side of an arena parts the teams better; the other one is tried where that doesn't do.
    (List<int> One, List<int> Two) Teams()
    {
        (List<int> One, List<int> Two) best = ([], []);
        foreach (bool isNorth in new[] { survey.Map.size.Y > survey.Map.size.X, survey.Map.size.Y <= survey.Map.size.X })
        {
            var low = Enumerable.Range(0, places.Count).Where(i => Along(i, isNorth) < -OuterPart).ToList();
            var high = Enumerable.Range(0, places.Count).Where(i => Along(i, isNorth) > OuterPart).ToList();
            for (int attempt = 0; attempt < TeamTries && Math.Min(best.One.Count, best.Two.Count) < TeamPlaces; attempt++)
            {
                var one = Pick(low.OrderBy(i => Along(i, isNorth) + Chance()), TeamPlaces, TeamApart, (_, _) => true);
                var two = Pick(high.OrderBy(i => Chance() - Along(i, isNorth)), TeamPlaces, TeamApart, (place, _) => one.TrueForAll(other => !Meet(place, other)));
                if (Math.Min(one.Count, two.Count) > Math.Min(best.One.Count, best.Two.Count)) best = (one, two);
            }
        }
        Console.Out.WriteLine($"{best.One.Count} and {best.Two.Count} places of the teams");
        return best;
    }

    List<int> Pick(IEnumerable<int> from, int count, float apart, Func<int, List<int>, bool> isFree)
    {
        var set = new List<int>();
        foreach (int place in from)
            if (set.Count < count && set.TrueForAll(other => Distance(place, other) >= apart) && isFree(place, set)) set.Add(place);
        return set;
    }

    /// Places farther out come first, mostly.
    float Chance() => random.NextSingle() * Disorder;

    bool Meet(int a, int b) => sight[a, b] || sight[b, a];
    float Distance(int a, int b) => Vector3.Distance(places[a], places[b]);
    float Along(int place, bool isNorth) => isNorth ? places[place].Z / survey.Map.size.Y : places[place].X / survey.Map.size.X;

    JsonArray Rows(IEnumerable<int> found) => [.. found.OrderBy(i => places[i].X).Select(i =>
    {
        var place = places[i];
        return (JsonNode)new JsonArray(Number(place.X / Metre), Number(place.Z / Metre), Number((place.Y - AboveFloor) / Metre), Number((360 - survey.Outlook(place)) % 360));
    })];

    /// What the file will say of it: a tenth of a metre may open a view.
    static Vector3 AsWritten(Vector3 place) => new(Tenth(place.X), Tenth(place.Y) + AboveFloor, Tenth(place.Z));

    static float Tenth(float units) => MathF.Round(units / Metre, 1) * Metre;

    static JsonNode Number(float value) => JsonNode.Parse(Math.Round(value, 1).ToString(CultureInfo.InvariantCulture))!;

    /// Not on a ledge, not against a wall, not before a running saw, and not in a watch tower, where the stairs would carry him off.
    bool HasRoom(Vector3 place)
    {
        if (IsNear("climbup", place, TowerWidth) || IsNear("blade", place, SawDistance)) return false;
        for (int i = 0; i < 8; i++)
        {
            var (z, x) = MathF.SinCos(i * MathF.Tau / 8);
            var beside = place + new Vector3(x, 0, z) * WallDistance;
            if (!survey.World.Navigation.Nearest(beside, 0.8f, out var found) || MathF.Abs(found.Y - place.Y) > 0.5f) return false;
        }
        return true;
    }

    bool IsNear(string mark, Vector3 place, float distance) => survey.Marks(mark).Any(at => Vector3.Distance(at with { Y = place.Y }, place) < distance);
}
