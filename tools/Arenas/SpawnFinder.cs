namespace Ferrowind.Tools;

/// Finds places where players can appear unseen by each other. What it proposes is copied into the arena's source.
static class SpawnFinder
{
    const float Apart = 12, TeamApart = 5, WallDistance = 1.6f;
    const int Tries = 60;

    public static void Write(ArenaSurvey survey, int count, TextWriter to)
    {
        using var _ = survey.World.Enter();
        var places = survey.Places().Where(place => HasRoom(survey, place)).ToList();
        var sight = new bool[places.Count, places.Count];
        for (int i = 0; i < places.Count; i++)
            for (int k = 0; k < i; k++)
                sight[i, k] = sight[k, i] = survey.Sees(places[i], places[k]) || survey.Sees(places[k], places[i]);

        var random = new Random(1);
        List<int> best = [];
        float bestSpread = 0;
        for (int attempt = 0; attempt < Tries * 10; attempt++)
        {
            var set = new List<int>();
            foreach (int place in Enumerable.Range(0, places.Count).OrderBy(_ => random.Next()))
                if (set.Count < count && set.TrueForAll(other => !sight[place, other] && Vector3.Distance(places[place], places[other]) >= Apart)) set.Add(place);
            float spread = set.Count < 2 ? 0 : set.Min(a => set.Where(b => b != a).Min(b => Vector3.Distance(places[a], places[b])));
            if (set.Count < best.Count || set.Count == best.Count && spread <= bestSpread) continue;
            (best, bestSpread) = (set, spread);
        }
        Tell($"{best.Count} places to appear at, at least {bestSpread:f0} units apart", best);

        foreach (bool isNorth in new[] { false, true })
        {
            float Along(int i) => isNorth ? places[i].Z / survey.Map.size.Y : places[i].X / survey.Map.size.X;
            var low = Enumerable.Range(0, places.Count).Where(i => Along(i) < -0.24f).ToList();
            var high = Enumerable.Range(0, places.Count).Where(i => Along(i) > 0.24f).ToList();
            List<int> bestLow = [], bestHigh = [];
            for (int attempt = 0; attempt < Tries; attempt++)
            {
                var one = Pick(low, []);
                var two = Pick(high, one);
                if (Math.Min(one.Count, two.Count) > Math.Min(bestLow.Count, bestHigh.Count)) (bestLow, bestHigh) = (one, two);
            }
            Tell(isNorth ? "team in the south" : "team in the west", bestLow);
            Tell(isNorth ? "team in the north" : "team in the east", bestHigh);
        }

        List<int> Pick(List<int> from, List<int> enemies)
        {
            var set = new List<int>();
            foreach (int place in from.OrderBy(_ => random.Next()))
                if (set.Count < 8 && enemies.TrueForAll(e => !sight[place, e]) && set.TrueForAll(o => Vector3.Distance(places[place], places[o]) >= TeamApart)) set.Add(place);
            return set;
        }

        void Tell(string what, List<int> found) => to.WriteLine($"{what}: {string.Join(", ", found.Select(i => SightReport.Metres(places[i])))}");
    }

    /// Not on a ledge, not against a wall.
    static bool HasRoom(ArenaSurvey survey, Vector3 place)
    {
        for (int i = 0; i < 8; i++)
        {
            var (z, x) = MathF.SinCos(i * MathF.Tau / 8);
            var beside = place + new Vector3(x, 0, z) * WallDistance;
            if (!survey.World.Navigation.Nearest(beside, 0.8f, out var found) || MathF.Abs(found.Y - place.Y) > 0.5f) return false;
        }
        return true;
    }
}
