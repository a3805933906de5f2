namespace Ferrowind;

/// The places of an arena that bots look for: spread over all the ground where one can come and go, those beside something to hide behind,
/// and those from which one looks down on what lies around.
public sealed class ArenaPlaces(World world)
{
    const float Spacing = 8, CoverSpacing = 4, Storey = 6, KneeHeight = 1.2f, WallWithin = 2.5f;
    const float Surroundings = 24, Rise = 2.5f, FromStairs = 4; // who stands on them is carried off
    const int Directions = 8, PerFrame = 20;

    readonly List<Vector3> way = [];

    public List<Vector3> WanderPoints { get; } = [];
    public List<Vector3> CoverPoints { get; } = [];
    public List<Vector3> Lookouts { get; } = [];

    /// Takes its time, a few places in each frame. What can't be reached from where most players appear, or not left again, is no place for a bot.
    public IEnumerator<Wait> Explore(IReadOnlyList<Vector3> spawns)
    {
        var (home, most, tested) = (spawns[0], 0, 0);
        foreach (var spawn in spawns)
        {
            int joined = spawns.Count(other => Leads(spawn, other) && Leads(other, spawn));
            if (joined > most) (home, most) = (spawn, joined);
            if (most > spawns.Count / 2) break;
            yield return Wait.NextFrame;
        }
        foreach (var place in Candidates(Spacing))
        {
            if (Leads(home, place) && Leads(place, home)) WanderPoints.Add(place);
            if (++tested % PerFrame == 0) yield return Wait.NextFrame;
        }
        var stairs = world.Scenes.First<ArenaWays>()?.passages ?? [];
        Lookouts.AddRange(WanderPoints.Where(place => IsHigh(place) && !stairs.Exists(way => Vector3.Distance(way.Entry, place) < FromStairs)));
        int mask = LayerHolder.RayMask("botSight");
        foreach (var place in Candidates(CoverSpacing))
        {
            if (HasWall(place, mask) && IsNearWanderPoint(place)) CoverPoints.Add(place);
            if (++tested % PerFrame == 0) yield return Wait.NextFrame;
        }
    }

    List<Vector3> Candidates(float spacing)
    {
        List<Vector3> places = [];
        var (from, to) = (world.Navigation.Area.Min, world.Navigation.Area.Max);
        for (float x = from.X + spacing / 2; x < to.X; x += spacing)
            for (float z = from.Z + spacing / 2; z < to.Z; z += spacing)
            {
                int first = places.Count;
                for (float y = from.Y; y < to.Y; y += Storey)
                    if (world.Navigation.Nearest(new(x, y, z), spacing / 2, out var place) && IsNew(places, first, place)) places.Add(place);
            }
        return places;
    }

    /// The same floor is found from several heights.
    static bool IsNew(List<Vector3> places, int first, Vector3 place)
    {
        for (int i = first; i < places.Count; i++)
            if (MathF.Abs(places[i].Y - place.Y) < Storey / 2) return false;
        return true;
    }

    bool IsHigh(Vector3 place) => place.Y > Rise + WanderPoints.Where(other => Vector3.Distance(other, place) < Surroundings).Average(other => other.Y);

    bool Leads(Vector3 from, Vector3 to) => world.Navigation.Path(from, to, way);

    bool HasWall(Vector3 place, int mask)
    {
        var knee = place + new Vector3(0, KneeHeight, 0);
        for (int i = 0; i < Directions; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Directions);
            if (world.Physics.CastRay(knee, new(sin, 0, cos), WallWithin, mask, out _)) return true;
        }
        return false;
    }

    /// On the same floor as one that is known to be good, and joined to it.
    bool IsNearWanderPoint(Vector3 place)
    {
        foreach (var known in WanderPoints)
            if (Vector3.Distance(known, place) < Spacing && MathF.Abs(known.Y - place.Y) < Storey / 2) return Leads(place, known);
        return false;
    }
}
