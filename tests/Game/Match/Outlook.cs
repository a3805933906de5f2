namespace Ferrowind.Tests;

/// Room for a run or a shot, wherever in an arena a player has appeared.
static class Outlook
{
    const float Farthest = 100, Step = 15;

    public static void LookIntoTheOpen(this PlayerManager player) =>
        player.Transform.Angles = new(0, Enumerable.Range(0, 24).Select(step => step * Step).MaxBy(player.RoomTowards), 0);

    static float RoomTowards(this PlayerManager player, float heading)
    {
        var way = Vector3.Transform(Vector3.UnitZ, Orientation.FromAngles(new(0, heading, 0)));
        return World.Current.Physics.CastRay(player.Transform.Position + Vector3.UnitY, way, Farthest, World.Current.Layers.Mask("Default"), out var hit) ? hit.Distance : Farthest;
    }
}
