namespace Ferrowind.Engine.Navigation;

/// The path of one agent, and how far along it has come.
internal sealed class Route
{
    const float CornerReached = 0.5f, SameStorey = 2.4f;
    const float GoalMoved = 0.25f, RenewWait = 0.25f, RetryWait = 1;
    const float Progress = 0.2f, Patience = 0.8f; // who comes no nearer for so long is stuck

    readonly List<Waypoint> path = [];
    Vector3 goal;
    bool leadsThere;
    int next;
    float age = RetryWait, nearest, sinceProgress;

    public bool IsEmpty => next >= path.Count;
    public Vector3 Corner => path[next].Place;

    /// The corner begins a ladder or a jump, which ends at Beyond.
    public CrossingKind? Onward => path[next].Onward;
    public Vector3 Beyond => path[next + 1].Place;

    public void Forget()
    {
        path.Clear();
        next = 0;
        age = RetryWait;
        leadsThere = false;
    }

    /// Finds a new path when the goal has moved; when none leads there it tries again from time to time.
    public void Renew(NavigationMap map, Vector3 from, Vector3 to, float delta)
    {
        age += delta;
        bool isCurrent = leadsThere && Vector3.DistanceSquared(goal, to) < GoalMoved * GoalMoved;
        if (!isCurrent && age >= (leadsThere ? RenewWait : RetryWait)) Find(map, from, to);
    }

    public void Find(NavigationMap map, Vector3 from, Vector3 to)
    {
        (goal, age) = (to, 0);
        leadsThere = map.FindPath(from, to, path);
        next = 0;
        if (!IsEmpty && Onward == null) next = 1; // the path begins where we stand
        BeginPiece();
    }

    /// Goes on to the next corner when this one is reached.
    public void Pass(Vector3 place)
    {
        while (!IsEmpty && Onward == null && Reaches(place)) Advance();
    }

    public bool Reaches(Vector3 place)
    {
        var left = Corner - place;
        return left.X * left.X + left.Z * left.Z < CornerReached * CornerReached && MathF.Abs(left.Y) < SameStorey;
    }

    public void Advance()
    {
        next++;
        BeginPiece();
    }

    /// True once for each time of patience without progress.
    public bool IsStuck(Vector3 place, float delta)
    {
        float left = Vector3.Distance(place, Corner);
        sinceProgress += delta;
        if (left < nearest - Progress) (nearest, sinceProgress) = (left, 0);
        if (sinceProgress < Patience) return false;
        BeginPiece();
        return true;
    }

    /// How much the way turns at the corner: 0 when it leads straight on, 1 when it leads back.
    public float Bend(Vector3 place)
    {
        if (next + 1 >= path.Count) return 0;
        Vector3 here = (Corner - place) with { Y = 0 }, onward = (path[next + 1].Place - Corner) with { Y = 0 };
        float lengths = here.Length() * onward.Length();
        return lengths > 0 ? MathF.Sqrt(MathF.Max(0, 1 - Vector3.Dot(here, onward) / lengths) / 2) : 0;
    }

    /// The length of the way that is left.
    public float Remaining(Vector3 place)
    {
        float length = 0;
        for (int i = next; i < path.Count; i++)
        {
            length += Vector3.Distance(place, path[i].Place);
            place = path[i].Place;
        }
        return length;
    }

    void BeginPiece() => (nearest, sinceProgress) = (float.MaxValue, 0);
}
