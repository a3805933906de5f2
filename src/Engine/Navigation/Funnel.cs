namespace Ferrowind.Engine.Navigation;

/// Pulls the string tight that runs through a row of gates.
internal sealed class Funnel
{
    readonly List<(Vector3 Left, Vector3 Right)> gates = [];

    public void Clear() => gates.Clear();

    public void Add(Vector3 left, Vector3 right) => gates.Add((left, right));

    /// Adds the corners between the two points to a path, and the second point.
    public void Pull(Vector3 from, Vector3 to, List<Waypoint> path)
    {
        Add(to, to);
        Vector3 apex = from, left = from, right = from;
        int leftGate = -1, rightGate = -1;
        for (int i = 0; i < gates.Count; i++)
        {
            var (nextLeft, nextRight) = gates[i];
            if (Side(apex, right, nextRight) >= 0)
            {
                if (apex != right && apex != left && Side(apex, left, nextRight) >= 0)
                {
                    i = Turn(left, leftGate); // the right edge has crossed the left one: here is a corner
                    continue;
                }
                (right, rightGate) = (nextRight, i);
            }
            if (Side(apex, left, nextLeft) <= 0)
            {
                if (apex != right && apex != left && Side(apex, right, nextLeft) <= 0)
                {
                    i = Turn(right, rightGate);
                    continue;
                }
                (left, leftGate) = (nextLeft, i);
            }
        }
        if (path[^1].Place != to) path.Add(new(to));

        int Turn(Vector3 corner, int gate)
        {
            if (path[^1].Place != corner) path.Add(new(corner));
            apex = left = right = corner;
            return leftGate = rightGate = gate;
        }
    }

    /// On which side of the line from a to b a point lies, seen from above.
    static float Side(Vector3 a, Vector3 b, Vector3 point) => (point.X - a.X) * (b.Z - a.Z) - (b.X - a.X) * (point.Z - a.Z);
}
