using System.Globalization;
using System.Text.Json.Nodes;

namespace Ferrowind.Tools;

/// Finds places where players can appear unseen by each other and by those who fight, and two teams at opposite ends.
/// The arena's source reads them from a file. People then fight elsewhere: where many places have moved, look again.
sealed class SpawnFinder
{
    const float Apart = 12, WallDistance = 1.2f, TowerWidth = 7, SawDistance = 10, ThingDistance = 4, LeastView = 5, FirstSteps = 17, SeaLevel = -5;
    const float Spacing = 1.5f, OuterPart = 0.24f, Metre = 2, AboveFloor = 0.1f;
    const int Tries = 20, Exchanges = 4000, Hidden = 400, TeamPlaces = 8, Minutes = 5, Headings = 16;

    /// Being seen in so many more moments is worth a unit less to the nearest place to appear at.
    const float Remoteness = 0.002f;

    static readonly int[] seeds = [11, 12, 13, 14];
    static readonly string[] things = ["gift", "barrel", "crate"];

    readonly ArenaSurvey survey;
    readonly List<Vector3> places;
    readonly Random random = new(1);

    SpawnFinder(ArenaSurvey survey)
    {
        this.survey = survey;
        places = [.. survey.Places(Spacing).Select(AsWritten).Where(HasRoom)];
    }

    /// Writes "spawn", "team1" and "team2" of an arena into the file, each place as east, north, height in metres and the turn to the left.
    public static void Write(string arena, int count, string file)
    {
        var alone = ArrivalReport.Play(arena, GameMode.DeathMatch, Minutes, seeds);
        var teams = ArrivalReport.Play(arena, GameMode.TeamdeathMatch, Minutes, seeds);
        using var survey = new ArenaSurvey(arena);
        using var _ = survey.World.Enter();
        var finder = new SpawnFinder(survey);
        var all = File.Exists(file) ? JsonNode.Parse(File.ReadAllText(file))!.AsObject() : [];
        all[survey.Map.FileName] = finder.Find(count, new(survey, alone), new(survey, teams));
        File.WriteAllText(file, "{\n" + string.Join(",\n", all.Select(arena => $" \"{arena.Key}\": {{\n"
            + string.Join(",\n", arena.Value!.AsObject().Select(kind => $"  \"{kind.Key}\": {kind.Value!.ToJsonString()}")) + "\n }")) + "\n}\n");
    }

    /// The longer side of an arena parts the teams better.
    JsonObject Find(int count, Onlookers alone, Onlookers teams)
    {
        var size = survey.Map.size;
        var one = Choose(TeamPlaces, place => Along(place) < -OuterPart, place => teams.Seeing(place, 1), []);
        return new()
        {
            ["spawn"] = Rows(Choose(count, _ => true, place => alone.Seeing(place, 0), [])),
            ["team1"] = Rows(one),
            ["team2"] = Rows(Choose(TeamPlaces, place => Along(place) > OuterPart, place => teams.Seeing(place, 2), one)),
        };

        float Along(Vector3 place) => size.Y > size.X ? place.Z / size.Y : place.X / size.X;
    }

    /// Places that are seldom seen, spread over their part of the arena, out of each other's sight and that of the others.
    List<Vector3> Choose(int count, Func<Vector3, bool> isInside, Func<Vector3, float> exposure, List<Vector3> others)
    {
        var inside = places.Where(place => isInside(place) && !others.Exists(other => Meet(place, other))).ToList();
        var hidden = inside.Select(place => (Place: place, Seen: exposure(place))).OrderBy(found => found.Seen).Take(Hidden).ToArray();
        bool[,] fits = new bool[hidden.Length, hidden.Length];
        for (int i = 0; i < hidden.Length; i++)
            for (int k = 0; k < i; k++) fits[i, k] = fits[k, i] = Fit(hidden[i].Place, hidden[k].Place);

        List<int> best = [];
        for (int attempt = 0; attempt < Tries; attempt++)
        {
            var set = Improve(Fill([], Enumerable.Range(0, hidden.Length).OrderBy(i => hidden[i].Seen + random.NextSingle())));
            if (set.Count > best.Count || set.Count == best.Count && Cost(set) < Cost(best)) best = set;
        }
        float seen = best.Average(i => hidden[i].Seen) * 100, atWorst = best.Max(i => hidden[i].Seen) * 100;
        Console.Out.WriteLine($"{best.Count} of {count} places to appear at, seen in {seen:f1} % of all moments, at worst in {atWorst:f1} %");
        return [.. best.Select(i => hidden[i].Place)];

        List<int> Fill(List<int> set, IEnumerable<int> from)
        {
            foreach (int place in from)
                if (set.Count < count && set.TrueForAll(other => fits[place, other])) set.Add(place);
            return set;
        }

        List<int> Improve(List<int> set)
        {
            for (int exchange = 0; exchange < Exchanges; exchange++)
            {
                int place = random.Next(hidden.Length), gone = set[random.Next(set.Count)];
                if (!set.TrueForAll(other => other == gone || fits[place, other])) continue;
                List<int> changed = [.. set.Where(other => other != gone), place];
                if (set.Count < count) changed = Fill(changed, Enumerable.Range(0, hidden.Length));
                if (changed.Count > set.Count || Cost(changed) < Cost(set)) set = changed;
            }
            return set;
        }

        float Cost(List<int> set) =>
            set.Average(i => hidden[i].Seen) + Remoteness * hidden.Average(found => set.Min(i => Vector3.Distance(found.Place, hidden[i].Place)));
    }

    bool Fit(Vector3 a, Vector3 b) => Vector3.Distance(a, b) >= Apart && !Meet(a, b);

    bool Meet(Vector3 a, Vector3 b) => survey.Sees(a, b) || survey.Sees(b, a);

    JsonArray Rows(List<Vector3> found) => [.. found.OrderBy(place => place.X).Select(place =>
        new JsonArray(Number(place.X / Metre), Number(place.Z / Metre), Number((place.Y - AboveFloor) / Metre), Number((360 - survey.Outlook(place)) % 360)))];

    /// What the file will say of it: a tenth of a metre may open a view.
    static Vector3 AsWritten(Vector3 place) => new(Tenth(place.X), Tenth(place.Y) + AboveFloor, Tenth(place.Z));

    static float Tenth(float units) => MathF.Round(units / Metre, 1) * Metre;

    static JsonNode Number(float value) => JsonNode.Parse(Math.Round(value, 1).ToString(CultureInfo.InvariantCulture))!;

    /// Away from ledges, crates, barrels, running saws and the sea, with a view, and not in a watch tower, where the stairs would carry him off.
    bool HasRoom(Vector3 place)
    {
        if (IsNear("climbup", place, TowerWidth) || IsNear("blade", place, SawDistance)) return false;
        if (things.Any(thing => IsNear(thing, place, ThingDistance)) || IsByTheSea(place)) return false;
        for (int i = 0; i < 8; i++)
        {
            var (z, x) = MathF.SinCos(i * MathF.Tau / 8);
            var beside = place + new Vector3(x, 0, z) * WallDistance;
            if (!survey.World.Navigation.Nearest(beside, 0.8f, out var found) || MathF.Abs(found.Y - place.Y) > 0.5f) return false;
        }
        return survey.View(place) >= LeastView;
    }

    bool IsByTheSea(Vector3 place)
    {
        for (int i = 0; i < Headings; i++)
        {
            var (x, z) = MathF.SinCos(i * MathF.Tau / Headings);
            var way = new Vector3(x, 0, z);
            float walked = OpenGround.Ahead(survey.World, place, way, FirstSteps);
            var knee = place + way * walked + Vector3.UnitY;
            if (walked == FirstSteps || survey.World.Physics.CastRay(knee, way, 2, ~0, out _)) continue;
            if (!survey.World.Physics.CastRay(knee + way, -Vector3.UnitY, 99, ~0, out var below) || below.Point.Y < SeaLevel) return true;
        }
        return false;
    }

    bool IsNear(string mark, Vector3 place, float distance) => survey.Marks(mark).Any(at => Vector3.Distance(at with { Y = place.Y }, place) < distance);
}
