using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Ferrowind.Engine.Physics;

namespace Ferrowind.Engine.Navigation;

/// The ways through an arena, and all who walk them by themselves.
public sealed class NavigationMap
{
    const float Reach = 3; // so far from walkable ground may a path begin and end

    /// Surfaces of all arenas built so far, by what stands in them.
    static readonly ConcurrentDictionary<string, Lazy<WalkableSurface>> Baked = new();

    readonly World world;
    readonly List<Crossing> links = [];
    readonly List<Waypoint> path = [];
    readonly List<NavigationAgent> agents = [];

    WalkableSurface? surface;
    PathFinder? finder;

    internal NavigationMap(World world) => this.world = world;

    internal List<NavigationAgent> Agents => agents;

    PathFinder? Finder => finder ??= surface == null ? null : new(surface, [.. surface.Leaps, .. links]);

    /// In which Build has looked.
    public Bounds Area { get; private set; }

    /// Finds out where one can walk among the fixed colliders on these layers; ways made by Link before are forgotten. Doors that shall
    /// count as open must be so, or off, at this moment. Takes about a tenth of a second at the first time; the same arena is never
    /// computed twice in a process.
    public void Build(Bounds area, int mask)
    {
        Area = area;
        var shapes = Scenery(area, mask);
        surface = Baked.GetOrAdd(Key(area, shapes), _ => new(() => SurfaceBaker.Bake(area, shapes))).Value;
        links.Clear();
        finder = null;
    }

    /// A way that is no walk. Both ends lie on or near walkable ground.
    public void Link(Vector3 from, Vector3 to, CrossingKind kind)
    {
        links.Add(new(from, to, kind));
        if (kind == CrossingKind.Ladder) links.Add(new(to, from, kind));
        finder = null;
    }

    /// The nearest place where one can get to.
    public bool Nearest(Vector3 point, float within, out Vector3 found) => Place(Finder?.Nearest(point, within), point, out found);

    /// The nearest place to stand on, be it the top of a wall.
    internal bool Foothold(Vector3 point, float within, out Vector3 found) => Place(surface?.Find(point, within), point, out found);

    bool Place(int? floor, Vector3 otherwise, out Vector3 found)
    {
        bool exists = floor is { } there && there != WalkableSurface.None;
        found = exists ? surface!.Place(floor!.Value) : otherwise;
        return exists;
    }

    /// The corners of the way, both ends included. False when there is none; then the corners lead as near as possible.
    public bool Path(Vector3 from, Vector3 to, List<Vector3> corners)
    {
        bool leadsThere = FindPath(from, to, path);
        corners.Clear();
        foreach (var waypoint in path) corners.Add(waypoint.Place);
        return leadsThere;
    }

    internal bool FindPath(Vector3 from, Vector3 to, List<Waypoint> path)
    {
        path.Clear();
        return Finder?.Find(from, to, Reach, path) == true;
    }

    // ---- Agents

    internal void Add(NavigationAgent agent) => agents.Add(agent);

    internal void Remove(NavigationAgent agent) => agents.Remove(agent);

    /// After everybody's OnFrame.
    internal void MoveAgents()
    {
        foreach (var agent in agents) agent.Walk(world.Time.Delta);
    }

    // ---- Scenery

    /// The surfaces of all fixed things.
    List<StandingShape> Scenery(Bounds area, int mask)
    {
        List<Collider> colliders = [];
        List<Vector3> corners = [];
        List<StandingShape> shapes = [];
        world.Physics.FindNear(area, colliders);
        colliders.Sort((a, b) => a.Id.CompareTo(b.Id));
        foreach (var collider in colliders)
        {
            if (!collider.IsSolid || !collider.IsSeenBy(mask) || collider.Body is { Kinematic: false }) continue;
            corners.Clear();
            bool isFilled = collider.AddTriangles(corners);
            shapes.Add(new([.. corners], isFilled));
        }
        return shapes;
    }

    static string Key(Bounds area, List<StandingShape> shapes)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(MemoryMarshal.AsBytes([area.Min, area.Max]));
        foreach (var shape in shapes) hash.AppendData(MemoryMarshal.AsBytes<Vector3>(shape.Corners));
        return Convert.ToHexString(hash.GetHashAndReset());
    }
}
