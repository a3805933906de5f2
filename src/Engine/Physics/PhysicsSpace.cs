namespace Ferrowind.Engine.Physics;

/// Everything in a world that has a shape: what rays meet, what moves, what touches what.
public sealed class PhysicsSpace : IDisposable
{
    const int MostSteps = 5, ManyAtOnce = 100;

    readonly World world;
    readonly ColliderTree tree = new();
    readonly TriggerLog triggers;
    readonly List<Collider> moved = [], near = [];
    readonly List<(Collider Collider, float Distance)> reached = [];

    double due; // time that no physics step has covered yet

    internal PhysicsSpace(World world)
    {
        this.world = world;
        Obstacles = new(this, world.Layers);
        Simulation = new(this, world.Layers);
        triggers = new(this, world.Layers);
    }

    internal Obstacles Obstacles { get; }
    internal Simulation Simulation { get; }

    public void Dispose() => Simulation.Dispose();

    // ---- Queries

    /// The nearest collider in a direction of any length. Triggers, movers and what the ray starts in are not met.
    public bool CastRay(Vector3 from, Vector3 direction, float length, int mask, out Hit hit)
    {
        hit = default;
        if (direction.LengthSquared() < 1e-12f || !(length > 0)) return false;
        direction = Vector3.Normalize(direction);
        Refresh();
        if (!tree.Ray(from, direction, length, mask, out var collider, out float distance, out var normal)) return false;
        hit = new() { Collider = collider, Point = from + direction * distance, Normal = normal, Distance = distance };
        return true;
    }

    public bool CastLine(Vector3 from, Vector3 to, int mask, out Hit hit) => CastRay(from, to - from, Vector3.Distance(from, to), mask, out hit);

    /// All colliders that a sphere touches, the nearest to its centre first.
    public void Overlap(Vector3 centre, float radius, int mask, List<Collider> found)
    {
        found.Clear();
        FindNear(new Bounds(centre, centre).Grown(radius), near);
        foreach (var collider in near)
        {
            if (!collider.IsSeenBy(mask)) continue;
            float distance = collider.Distance(centre, radius, out _);
            if (distance <= radius) reached.Add((collider, distance));
        }
        reached.Sort(static (a, b) => a.Distance != b.Distance ? a.Distance.CompareTo(b.Distance) : a.Collider.Id.CompareTo(b.Collider.Id));
        foreach (var (collider, _) in reached) found.Add(collider);
        near.Clear(); // the next question may come in another scene
        reached.Clear();
    }

    /// Every collider of any kind whose box touches an area.
    internal void FindNear(in Bounds area, List<Collider> found)
    {
        found.Clear();
        Refresh();
        tree.Find(area, found);
    }

    // ---- Colliders come, change and go

    internal void Add(Collider collider)
    {
        collider.IsPlaced = true;
        collider.Life++;
        collider.Mover = collider.Object.GetAbove<CharacterMover>();
        Note(collider);
    }

    internal void Remove(Collider collider)
    {
        collider.IsPlaced = false;
        if (collider.Leaf != ColliderTree.None) tree.Remove(collider);
        Simulation.Unsettle(collider);
    }

    /// Its pose, size or kind is no longer what the tree knows.
    internal void Note(Collider collider)
    {
        if (collider.IsNoted) return;
        collider.IsNoted = true;
        moved.Add(collider);
    }

    void Refresh()
    {
        if (moved.Count == 0) return;
        int arrived = 0;
        foreach (var collider in moved)
        {
            collider.IsNoted = false;
            if (!collider.IsPlaced) continue;
            if (collider.Leaf == ColliderTree.None) arrived++;
            collider.Box = collider.Place();
            tree.Place(collider, collider.Box);
            Simulation.Unsettle(collider);
            if (collider.IsTrigger) triggers.Add(collider);
        }
        if (arrived > ManyAtOnce) tree.Rebuild();
        moved.Clear();
    }

    // ---- Steps

    /// As many steps as time has passed.
    internal void Advance()
    {
        due += world.Time.Delta;
        for (int steps = 0; steps < MostSteps && due >= Clock.PhysicsStep - Clock.Tolerance; steps++)
        {
            due -= Clock.PhysicsStep;
            TakeStep();
        }
    }

    void TakeStep()
    {
        world.Time.InPhysics = true;
        try
        {
            world.PhysicsPass();
            Refresh();
            Simulation.Step();
            triggers.Look();
            Simulation.Contacts.Tell();
            triggers.Tell();
        }
        finally { world.Time.InPhysics = false; }
    }

    /// For drawing: bodies stand where they are between the last two steps, until ShowLastStep.
    internal void ShowBetweenSteps() => Simulation.ShowBetweenSteps((float)(due / Clock.PhysicsStep));

    internal void ShowLastStep() => Simulation.ShowLastStep();
}
