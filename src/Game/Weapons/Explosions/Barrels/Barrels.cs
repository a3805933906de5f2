/*
 * Chooses where the barrels of an arena stand, and builds them. Place takes the positions of the
 * marks, or asks AtWalls for some if there are none, drops those too near a spawn point, and
 * builds the rest. AtWalls finds its places by casting rays from the spawn points. No chance is
 * involved: ExplosionManager numbers barrels by their order in this list, and these numbers go
 * into its messages, so the order must be the same on every computer.
 */
namespace Ferrowind;

/// Puts barrels on an arena's marks "barrel", unless somebody appears right there. Without marks they stand at walls some way from where players begin.
static class Barrels
{
    const string Mark = "barrel_", Model = GunPrefabManager.Models + "barrel";
    const int Directions = 12, Most = 10;
    const float Radius = 0.68f, Height = 2.1f, KneeHeight = 1, LeastWay = 7, MostWay = 22, FromWall = 0.85f, Apart = 12, FromBeginners = 6,
        RoomToAppear = 2.2f, Level = 0.3f;

    public static List<ExplosionHealth> Place(World world)
    {
        var marks = world.Scenes.First<Maze>()?.Object.GetAllBelow<Transform>(hidden: true)
            .Where(t => t.Object.Name.StartsWith(Mark, StringComparison.Ordinal)).Select(t => t.Position).ToList();
        var beginners = SpawnPlaces(world);
        // Without a maze marks is null, which leads to the walls just as an empty list does.
        return [.. (marks is { Count: > 0 } ? marks : AtWalls(world, beginners))
            .Where(place => IsAwayFrom(beginners, place, RoomToAppear)).Select(place => Build(world, place))];
    }

    public static ExplosionHealth Build(World world, Vector3 place) => SceneObject.Build(() =>
    {
        var barrel = new SceneObject("Barrel") { Tag = Constants.explosionTag };
        // The place is on the floor and the collider reaches equally far up and down, so the
        // centre is raised by half of 2.1.
        barrel.Transform.Position = place + Vector3.UnitY * Height / 2;
        // A missing model is replaced by an empty object, as ExplosionHealth switches its look on
        // and off.
        var look = world.Assets.Model(Model)?.Copy(parent: barrel.Transform) ?? new SceneObject("Look", barrel.Transform);
        // Turned in all ways, yet the same everywhere.
        look.Transform.LocalAngles = new(0, place.X * 37 + place.Z * 53, 0);
        var volume = barrel.Add<CylinderCollider>(c => (c.Radius, c.Height) = (Radius, Height));
        return barrel.Add<ExplosionHealth>(health => (health.look, health.hitVolume) = (look, volume));
    });

    static List<Vector3> AtWalls(World world, List<Vector3> beginners)
    {
        var places = new List<Vector3>();
        int mask = world.Layers.Mask("Default");
        // Directions, 30 degrees apart, form the outer loop, so that each spawn point gets its
        // turn before the ten places are used up.
        for (int i = 0; i < Directions; i++)
            foreach (var from in beginners)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Directions);
                var way = new Vector3(sin, 0, cos);
                if (places.Count == Most || !world.Physics.CastRay(from + Vector3.UnitY * KneeHeight, way, MostWay, mask, out var wall)
                    || wall.Distance < LeastWay) continue;
                // Without its Y the normal leads straight out from the wall; 0.85 less the radius
                // of 0.68 leaves a gap of 0.17.
                var place = wall.Point + (wall.Normal with { Y = 0 }) * FromWall;
                // The ray starts about knee-high, so level floor is 1 away. Less than 0.7 means a
                // step or a crate, and no hit within 1.3 means a drop; both are refused.
                if (!world.Physics.CastRay(place, -Vector3.UnitY, KneeHeight + Level, mask, out var floor) || floor.Distance < KneeHeight - Level) continue;
                if (IsAwayFrom(places, floor.Point, Apart) && IsAwayFrom(beginners, floor.Point, FromBeginners)) places.Add(floor.Point);
            }
        return places;
    }

    /// <summary>
    /// An empty list counts as far away, which lets the first place in.
    /// </summary>
    static bool IsAwayFrom(List<Vector3> others, Vector3 place, float distance) => others.TrueForAll(other => Vector3.Distance(other, place) > distance);

    /// Where players appear, alone or in teams.
    static List<Vector3> SpawnPlaces(World world)
    {
        var places = new List<Vector3>();
        var teams = world.Scenes.First<TeamManager>();
        // A missing maze, team manager or parent gives a null count, and the loop below then
        // doesn't run.
        foreach (var parent in new[] { world.Scenes.First<Maze>()?.spawnPointsParent, teams?.teamOneSpawnPoints, teams?.teamTwoSpawnPoints })
            for (int i = 0; i < parent?.Count; i++) places.Add(parent[i].Position);
        return places;
    }
}
