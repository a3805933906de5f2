namespace Ferrowind;

/// The places of an arena that bots look for: spread over all the ground that can be reached, and those beside something to hide behind.
public sealed class ArenaPlaces
{
    const float Spacing = 8, CoverSpacing = 4, Storey = 6, ChestHeight = 2, WallWithin = 2.5f;
    const int Directions = 8;

    public ArenaPlaces(World world)
    {
        Collect(world, Spacing, WanderPoints);
        Collect(world, CoverSpacing, CoverPoints);
        int mask = LayerHolder.RayMask("botSight");
        CoverPoints.RemoveAll(place => !HasWall(world.Physics, place, mask));
    }

    public List<Vector3> WanderPoints { get; } = [];
    public List<Vector3> CoverPoints { get; } = [];

    static void Collect(World world, float spacing, List<Vector3> places)
    {
        var (from, to) = (world.Navigation.Area.Min, world.Navigation.Area.Max);
        for (float x = from.X + spacing / 2; x < to.X; x += spacing)
            for (float z = from.Z + spacing / 2; z < to.Z; z += spacing)
            {
                int first = places.Count;
                for (float y = from.Y; y < to.Y; y += Storey)
                    if (world.Navigation.Nearest(new(x, y, z), spacing / 2, out var place) && IsNew(places, first, place)) places.Add(place);
            }
    }

    /// The same floor is found from several heights.
    static bool IsNew(List<Vector3> places, int first, Vector3 place)
    {
        for (int i = first; i < places.Count; i++)
            if (MathF.Abs(places[i].Y - place.Y) < Storey / 2) return false;
        return true;
    }

    static bool HasWall(PhysicsSpace physics, Vector3 place, int mask)
    {
        var chest = place + new Vector3(0, ChestHeight, 0);
        for (int i = 0; i < Directions; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Directions);
            if (physics.CastRay(chest, new(sin, 0, cos), WallWithin, mask, out _)) return true;
        }
        return false;
    }
}
