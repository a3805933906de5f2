using static Ferrowind.Engine.Navigation.WalkableSurface;

namespace Ferrowind.Engine.Navigation;

/// Finds ways over a walkable surface: first the fields to cross, then the string pulled tight through their gates.
internal sealed class PathFinder
{
    const float CrossingCost = 3; // a ladder or a jump is worth so long a way round
    const float ClimbingCost = 2; // one runs twice as fast as one climbs
    const float Foothold = 2;     // its ends may lie so far from walkable ground

    /// How a field was reached, and what the way there costs.
    struct Visit
    {
        public int Search, From, Gate;
        public Crossing? Crossing;
        public Vector3 Place;
        public float Cost;
    }

    readonly WalkableSurface surface;
    readonly List<(Crossing Way, int To)>?[] crossings; // by the field in which they begin
    readonly Visit[] visits;
    readonly bool[] reachable, leadsBack; // from the ground, and to it
    readonly PriorityQueue<int, float> open = new();
    readonly List<int> way = [];
    readonly Funnel funnel = new();
    int search;

    public PathFinder(WalkableSurface surface, IEnumerable<Crossing> crossings)
    {
        this.surface = surface;
        this.crossings = new List<(Crossing, int)>?[surface.Fields.Length];
        visits = new Visit[surface.Fields.Length];
        var ways = crossings.Select(way => (Way: way, From: FieldAt(way.From), To: FieldAt(way.To))).Where(way => way.From != None && way.To != None).ToList();
        var islands = new Islands(surface);
        // Nobody jumps down to where there is no way back.
        leadsBack = islands.FromGround([.. ways.Select(way => (way.To, way.From))]);
        ways.RemoveAll(way => !leadsBack[way.To]);
        foreach (var (way, from, to) in ways) (this.crossings[from] ??= []).Add((way, to));
        reachable = islands.FromGround([.. ways.Select(way => (way.From, way.To))]);
    }

    /// The nearest place where one can get to: not the top of a wall.
    public int Nearest(Vector3 point, float within) => surface.Find(point, within, reachable);

    /// A path from the first point to the second, both within reach of walkable ground. When there is none it leads as near as
    /// possible and the answer is false. Who has got into a nook without a way out jumps over what shuts him in.
    public bool Find(Vector3 from, Vector3 to, float reach, List<Waypoint> path)
    {
        path.Clear();
        int start = surface.Find(from, reach), goal = Nearest(to, reach);
        if (start == None) return false;
        if (!leadsBack[surface.Floors[start].Field] && surface.Find(from, reach, leadsBack) is var outside && outside != None)
        {
            path.Add(new(from, CrossingKind.Jump));
            (start, from) = (outside, surface.Place(outside));
        }

        int field = surface.Floors[start].Field, last = goal == None ? None : surface.Floors[goal].Field;
        var end = goal == None ? to : Within(goal, to);
        int reached = Search(field, Within(start, from), last, end);
        path.Add(new(from));
        Trace(reached, reached == last ? end : visits[reached].Place, path);
        return reached == last;
    }

    int FieldAt(Vector3 point) => surface.Find(point, Foothold) is var floor && floor == None ? None : surface.Floors[floor].Field;

    /// The point itself when it lies in its cell, else the cell's middle.
    Vector3 Within(int floor, Vector3 point)
    {
        var middle = surface.Place(floor);
        bool isInCell = MathF.Max(MathF.Abs(point.X - middle.X), MathF.Abs(point.Z - middle.Z)) <= surface.Cell / 2;
        return isInCell ? point with { Y = middle.Y } : middle;
    }

    /// Answers the goal's field, or else the one that came nearest.
    int Search(int start, Vector3 from, int goal, Vector3 to)
    {
        search++;
        open.Clear();
        Enter(start, new() { From = None, Gate = None, Place = from }, to);
        int nearest = start;
        while (open.TryDequeue(out int field, out float estimate))
        {
            if (field == goal) return goal;
            var visit = visits[field];
            float left = Vector3.Distance(visit.Place, to);
            if (estimate > visit.Cost + left + 0.001f) continue; // a better way has been found since
            if (left < Vector3.Distance(visits[nearest].Place, to)) nearest = field;

            var (first, count, _) = surface.Fields[field];
            for (int i = first; i < first + count; i++)
            {
                var place = Through(surface.Gates[i], (visit.Place + to) / 2);
                Enter(surface.Gates[i].To, new() { From = field, Gate = i, Place = place, Cost = visit.Cost + Vector3.Distance(visit.Place, place) }, to);
            }
            if (crossings[field] is not { } ways) continue;
            foreach (var (crossing, other) in ways)
            {
                float across = Vector3.Distance(crossing.From, crossing.To) * (crossing.Kind == CrossingKind.Ladder ? ClimbingCost : 1);
                float cost = visit.Cost + CrossingCost + Vector3.Distance(visit.Place, crossing.From) + across;
                Enter(other, new() { From = field, Gate = None, Crossing = crossing, Place = crossing.To, Cost = cost }, to);
            }
        }
        return nearest;
    }

    void Enter(int field, Visit visit, Vector3 to)
    {
        if (visits[field].Search == search && visits[field].Cost <= visit.Cost) return;
        visits[field] = visit with { Search = search };
        open.Enqueue(field, visit.Cost + Vector3.Distance(visit.Place, to));
    }

    /// Where a gate is best gone through on the way to a point.
    static Vector3 Through(Gate gate, Vector3 point)
    {
        var across = gate.Right - gate.Left;
        float width = across.LengthSquared();
        return width == 0 ? gate.Left : gate.Left + across * Math.Clamp(Vector3.Dot(point - gate.Left, across) / width, 0, 1);
    }

    void Trace(int field, Vector3 end, List<Waypoint> path)
    {
        way.Clear();
        for (; visits[field].From != None; field = visits[field].From) way.Add(field);
        funnel.Clear();
        for (int i = way.Count - 1; i >= 0; i--)
        {
            var visit = visits[way[i]];
            if (visit.Crossing is { } crossing)
            {
                var before = Within(surface.Find(crossing.From, Foothold), crossing.From); // it may begin in a niche
                funnel.Add(before, before);
                funnel.Pull(path[^1].Place, crossing.From, path);
                funnel.Clear();
                path[^1] = path[^1] with { Onward = crossing.Kind };
                path.Add(new(crossing.To));
            }
            else
            {
                var gate = surface.Gates[visit.Gate];
                funnel.Add(gate.Left, gate.Right);
            }
        }
        funnel.Pull(path[^1].Place, end, path);
    }
}
